/*
 * Builds a random name by joining words from fixed lists, without spaces between them. Next draws
 * a number below 100 to choose one of five patterns, and Any then picks each word with a draw of
 * its own. The lists are split once by Words, when the class is initialised, and are only read
 * afterwards. Nothing remembers earlier results, so two calls can give the same name.
 */
namespace Vexa.Game.Lobby;

/// <summary>Calls passers-by as players call themselves, in words that nearly every language knows.</summary>
internal static class RandomName
{
    private static readonly string[] Descriptors = """
        Turbo Mini Mega Disco Retro Astro Cosmo Lunar Solar Polar Tropic Aqua Zen Yoga Karate Samba Tango Mambo Rumba Polka Hula Limbo
        Opera Jazz Banjo Piano Karaoke Picnic Siesta Pyjama Sofa Sauna Safari Confetti Bingo Yoyo Origami Mango Kiwi Vanilla Caramel
        Cacao Mocha Lemon Melon Tofu Noodle Waffle Muffin Pudding Bonbon Sorbet Nougat Marzipan Ravioli Falafel
        """.Words();

    /// <summary>
    /// Some of these words stand in other lists too, so a name can repeat one: Turbo, Baron and
    /// Baron give TurboBaronBaron.
    /// </summary>
    private static readonly string[] Connectors = """
        Mini Maxi Mega Super Extra Ultra Von Van De Del El La Don Sir Lady Mister Doctor Baron
        """.Words();

    private static readonly string[] Characters = """
        Panda Koala Lama Alpaca Okapi Zebra Lemur Gecko Yeti Dino Flamingo Pelican Wombat Hamster Penguin Giraffe Bison Tiger Phoenix
        Dragon Mammoth Robot Ninja Pirate Pilot Baron Captain Doctor Professor Maestro Sheriff Admiral Acrobat Nomad Comet Meteor Planet
        """.Words();

    private static readonly string[] WholeNames = """
        PyjamaLama KaraokeOkapi OkayOkapi AvocadoTornado MacaroniPony PandaVeranda YetiConfetti TofuKungfu BingoFlamingo CiaoCacao
        HolaKoala MacaronBaron CiabattaSonata TangoMango OrigamiSalami WombatAkrobat SombreroBolero MaracaAlpaca GuavaLava GeckoEcho
        TubaScuba PicnicPanic UltraNormal MegaMini SirSiesta BaronBonbon DoctorMango ProfessorTofu MaestroMuffin AdmiralYoyo
        GeneralPudding CaptainPicnic SheriffSorbet SultanSofa MadameMeringue LadyLimbo DonGuacamole PiratePyjama NinjaSiesta
        SamuraiSandal DiscoYeti ZenZebra TurboKoala RocketRamen PandaPolka MamboMochi RumbaRobot GeckoGelato LemurLimbo FlamingoFax
        PelicanPiano AlpacaOpera HamsterHotel YogaYogurt ZebraZigzag DinoBambino TigerTiramisu SushiSafari TofuTornado CouscousCosmos
        PizzaPhoenix GnocchiNinja RavioliRadio RisottoRobot TacoTuba FalafelFalcon BaklavaBalloon PaellaPanda KimchiComet NoodleNomad
        MuffinMeteor PuddingPlanet SorbetSaturn MarzipanMoon NougatNova VanillaVolcano BambooBistro SofaSafari PyjamaPilot KimonoComet
        TromboneTaxi UkuleleUfo BanjoBalloon PianoPanda AccordionAlarm MarathonSofa EspressoEcho LatteLemur NanoMammoth BonjourBonsai
        AlohaAlpaca AdiosAsteroid MerciMango MokkaPolka CosmicTaxi KiwiKazoo IglooYoga HulaKoala LavaLama SambaZebra MiniPanini
        ZucchiniGenie AstroWaffle RetroRobot PolarPancake LunarLasagne CosmoCroissant AquaAcrobat TropicYeti KarateKiwi JudoGiraffe
        BalletBison OperaOtter SaunaPenguin CamelCaramel BaobabBazaar TulipTango OrigamiOctopus SafariSandwich KaleidoKoala
        """.Words();

    private static readonly string[] NameWords = """
        Pancake Muffin Bonbon Tofu Waffle Noodle Mochi Mango Kiwi Yeti Koala Panda Lama Gecko Okapi Robot Ninja Comet Banjo Ukulele
        Kazoo Yoyo Confetti Picnic Siesta Pyjama Sofa Igloo Cactus Bonsai Bamboo Balloon Origami Espresso Cacao Sorbet Gelato Pretzel
        Ravioli Falafel
        """.Words();

    /// <summary>
    /// Kept as text, because they are only ever appended to a name.
    /// </summary>
    private static readonly string[] Numbers = """
        2 3 5 7 8 11 12 21 22 24 33 42 55 64 77 99 100 101 111 123 256 321 365 500 512 777 1001
        """.Words();

    private static readonly string[] Endings = "Pip Pom Zip Bop Tam Bim Zaz Lop".Words();

    /// <summary>
    /// The bounds add up, so the patterns have shares of 40, 20, 15, 15 and 10 in 100: a draw of 39
    /// still joins a descriptor and a character, while 40 takes a whole name. The inner draws are
    /// new ones, so a connector appears in 30 of 100 names of the first pattern, 12 of 100 overall.
    /// The longest result has 23 letters, as in ConfettiDoctorProfessor; check the room for it when
    /// adding longer words.
    /// </summary>
    public static string Next() => Chance.Shared.Below(100) switch
    {
        < 40 => Any(Descriptors) + (Chance.Shared.Below(100) < 30 ? Any(Connectors) : "") + Any(Characters),
        < 60 => Any(WholeNames),
        < 75 => Any(NameWords) + Any(Numbers),
        < 90 => Any(NameWords) + (Chance.Shared.Below(100) < 50 ? Any(NameWords) : ""),
        _ => Any(Descriptors) + Any(Endings) + Any(Numbers),
    };

    private static string Any(string[] words) => words[Chance.Shared.Below(words.Length)];

    /// <summary>
    /// A null separator splits at any white space, line breaks included, and the cast settles which
    /// overload of Split is meant. Empty entries are dropped, so Any cannot draw an empty word.
    /// </summary>
    private static string[] Words(this string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
