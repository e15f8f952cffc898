namespace SnowTown.Characters.Motion;

/// <summary>
/// The sets of clips by name, one for each place of the game. The first clip of a set is what she does until she is asked for
/// another one. Games with rules of motion of their own, such as the ski jump, add theirs to the resources.
/// </summary>
public static class AnimatorControllers
{
    /// <summary>She leaps when she wins a star, wherever she stands on her feet.</summary>
    public const string Joy = "jump_for_joy";

    const string Clips = "clip/", GirlsDances = Clips + "girl/", BoysDances = Clips + "boy/";

    static readonly string[] Dances =
        ["dance_stand", "party_kiss", .. Enumerable.Range(1, 16).Select(i => $"dance{i:D2}")];

    static readonly (string Name, string Folder, string[] Clips)[] Sets =
    [
        ("cover_animator", Clips, ["du_standby", "wave", Joy, .. Reactions.Standing]),
        ("MapAnimator", Clips, ["face_standby", "du_standby", "face_surprise_1", "face_funny_1", "wave", "happy", "proud", "shy",
            "girl_fly", Joy, .. Reactions.Standing]),
        ("dressup_animator", Clips, ["du_standby", "du_jacket", "du_pants", "du_shoes", "du_head", "du_dress", "du_hair", Joy,
            .. Greetings, .. Reactions.Standing]),
        ("skiequip_animator", Clips,
            ["skiing_du_standby", "skiing_du_ski", "skiing_du_skipoles", "skiing_du_glove", "skiing_du_head", "skiing_du_skid",
                "skiing_du_slider", Joy, .. Reactions.Standing]),
        ("Makeup_animator_old", Clips, Faces),
        ("SpaCharacterController", Clips, Faces),
        ("hairsalon_animator", Clips,
            ["salon_standby_01", "salon_standby_02", "salon_smile", "salon_mirror_01", "salon_mirror_02", "salon_look",
                "salon_count_1", "salon_count_2", "salon_count_3"]),
        ("Clinic_animator", Clips,
            ["clinic_standby", "clinic_standby_better", "clinic_standby_well", "clinic_standby02", "clinic_smile",
                "clinic_injection", "clinic_thermometer", "clinic_echometer",
                "clinic_takemedicine", "clinic_spray", "clinic_icebag", "clinic_win", "clinic_hug"]),
        ("RestaurantAnim_animator", Clips,
            ["restaurant_eating_food_standby01", "restaurant_eating_food_standby02", "restaurant_eating_food_smile",
                "restaurant_eating_food_banana", "restaurant_eating_food_banana_01", "restaurant_eating_food_chocolate",
                "restaurant_eating_food_oatmeal", "restaurant_eating_food_pizza", "restaurant_eating_food_salad"]),
        ("coverShootAim_animator", Clips,
            ["du_standby1", "du_standby2", "du_standby3", "photo_clap",
                .. Enumerable.Range(1, 12).Select(i => $"photo_pose{i:D2}")]),
        ("StoryAnimator", Clips,
            ["intro_talk_standby=girl_standby", "intro_talk_speak=girl_speak", "intro_talk_ask=girl_yes", "girl_yes",
                "girl_wobble", "girl_tummy", "girl_fly", "girl_sniff",
                "girl_call"]),
        ("StoryAnimator_man", Clips,
            ["intro_talk_standby=guide_standby", "intro_talk_speak=guide_speak", "intro_talk_ask=guide_nod", "guide_laugh",
                "guide_shiver", "guide_amazed",
                "guide_moustache", "guide_stoop", "guide_listen"]),
        ("StoryAnimator_report", Clips,
            ["intro_talk_standby=report_ask", "intro_talk_speak=report_speak", "intro_talk_ask=report_ask", "report_surprise"]),
        ("ContactGirlCallAnim", Clips, ["phone_ask", "phone_laugh"]),
        ("ContactBoyCallAnim", Clips, ["phone_answer", "phone_laugh", .. Ways("phone_way_")]),
        ("ContactAnimGirl", Clips, ["intro_talk_standby", "girl_say"]),
        ("ContactAnimBoy", Clips, ["phone_thanks"]),
        ("Girl_DanceAnimator", GirlsDances, Dances),
        ("Boy_DanceAnimator", BoysDances, Dances),
    ];

    /// <summary>Each friend has a way of his own.</summary>
    static IEnumerable<string> Ways(string prefix) =>
        new[] { "boy", "evan", "charlie", "guide", "paul", "kurt", "brian", "scott", "yuri", "victor" }
            .Select(boy => prefix + boy);

    /// <summary>How girls ask to be chosen, and cheer for the one who is.</summary>
    static string[] Greetings => ["wave", "happy", "shy", "photo_pose02", "clap", "wait_sporty", "wait_bashful", "wait_dancer"];

    static string[] Faces =>
    [
        "face_standby", "face_hi", "face_blink", "face_see", "face_sing", "face_happylook", "face_nod", "face_no", "face_look",
        "face_close_eye", "face_open_eye", "face_eyeblack_left", "face_eyeblack_left_loop", "face_eyeblack_right",
        "face_eyeblack_right_loop", "face_pain", "face_oh", "face_blow", "face_hum", "face_shiver", "face_sneeze", "face_perfume",
        .. Reactions.Near,
    ];

    public static void Register()
    {
        foreach (var (name, folder, clips) in Sets)
            Resources.Add(name, () => Make(folder, clips));
    }

    /// <summary>Each clip is a state of the same name, or of the one before its equals sign.</summary>
    public static StateGraph Make(string folder, IEnumerable<string> clips)
    {
        var graph = new StateGraph();
        foreach (var (name, file) in clips.Select(clip => (clip.Split('=')[0], clip.Split('=')[^1])))
            if (Resources.Get<AnimationClip>(folder + file) is { } clip)
            {
                graph.Clips[name] = clip;
                graph.State(name, name);
            }
            else
                Log.Error($"There is no clip '{folder}{file}'");
        return graph;
    }
}
