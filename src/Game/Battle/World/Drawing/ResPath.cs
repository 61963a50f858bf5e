namespace Vexa.Game.Battle;

/// <summary>What a piece of art is for; its folder bears the same name.</summary>
public enum ResPath { Bullet, Effect, Follower, Hero, Monster, Text, Item, Weapon, Defence, State, Blood, Brain }
