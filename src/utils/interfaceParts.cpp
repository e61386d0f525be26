/*
 * Builds the table of what the interface movies have to contain, as trees of MoviePart. The small
 * makers give one node each, the larger functions put together what is long or used twice, and
 * interfaceParts() hangs it all under the paths of ResUtils. ResUtils::initalize() loads the
 * movies by the keys of this table and checks each tree, so a name that changes in a movie or in a
 * screen has to change here too.
 */
#include "utils/interfaceParts.h"
#include "utils/ResUtils.h"

namespace {
using Parts = std::vector<MoviePart>;

// Like the other makers, leaves first at 1 and last at 0: inside a clip, the part has to stand
// from the first frame to the end unless during() or fadingBar() narrows that.
MoviePart any(const char* name) { return {MoviePart::ANY, name}; }
// A clip passes as well as a plain container. The frames of its parts count only if it is a clip.
MoviePart holder(const char* name, Parts parts = {}) { return {MoviePart::HOLDER, name, std::move(parts)}; }
// A plain container fails here, even if its children would fit.
MoviePart clip(const char* name, Parts parts = {}) { return {MoviePart::CLIP, name, std::move(parts)}; }
MoviePart text(const char* name) { return {MoviePart::TEXT, name}; }
MoviePart picture(const char* name) { return {MoviePart::PICTURE, name}; }
// Looked up in the clip around it; first and last play no role for labels and scripts.
MoviePart label(const char* name) { return {MoviePart::LABEL, name}; }
MoviePart script(const char* name) { return {MoviePart::SCRIPT, name}; }

// Both frames are included, so during(42, 42, part) asks for frame 42 alone. The part may be
// missing in the rest of the clip.
MoviePart during(int first, int last, MoviePart part)
{
    part.first = first;
    part.last = last;
    return part;
}

// Used by both the fight's loading screen and the loading cover, so a change here asks the same of
// two movies.
MoviePart progressBar() { return holder("bar", {text("txt"), any("bar")}); }

// A bar that has to hold its parts from frame 1 up to `hidden`; what stands there after that frame
// is not checked.
MoviePart fadingBar(const char* name, int hidden, Parts parts)
{
    // Reaches the direct parts only and replaces a last frame they already had. With 46, "face1"
    // has to last until frame 46 of "hpbarmc", while the parts inside "face1" keep their own
    // spans.
    for (MoviePart& part : parts) part.last = hidden;
    parts.insert(parts.end(), {label("fadin"), label("fadin_fin"), label("fadout"), label("fadout_fin")});
    return clip(name, std::move(parts));
}

MoviePart fightUI()
{
    // These lists are copied wherever they are named, so both sides of the fight have to meet the
    // same demands.
    const Parts face{holder("ct")}, faces{holder("face", face), holder("face2", face), holder("face3", face)};
    const Parts health{any("bar"), any("redbar")}, energy{holder("txtmc"), holder("barmc", {clip("bar")})};
    // Each of the two marks needs both labels, on either side.
    const Parts mark{label("in_varsel"), label("in_tessic")}, wins{clip("w1", mark), clip("w2", mark)};
    // Shared by "fzqi1" and "fzqi2"; "facemc" needs a "ct" inside, just as the faces above do.
    const Parts gauge{holder("barmc", {holder("bar", {any("bar1"), any("bar2"), any("bar3"), any("bar4")})}),
                      holder("numc", {clip("txtmc")}), holder("facemc", face)};
    const Parts hits{holder("ct"), label("fadin"), label("update"), label("fadout")};
    // The tree follows the nesting in the movie. "winnermc" is asked for in frames 200 to 210 of
    // "startKOmc" only, and both have to carry the script class of their own name.
    return clip("ui_fight", {
        fadingBar("hpbarmc", 46, {holder("face1", faces), holder("face2", faces), holder("bar1", health), holder("bar2", health),
                                  holder("energy1", energy), holder("energy2", energy), holder("win_p1", wins),
                                  holder("win_p2", wins), holder("timemc", {any("wuxian")}), holder("scoremc", {holder("ct")})}),
        fadingBar("fzqi1", 38, gauge),
        fadingBar("fzqi2", 38, gauge),
        clip("hits1", hits),
        clip("hits2", hits),
        clip("startKOmc", {script("startKOmc"), label("start"), label("start_final"), label("ko"), label("timeover"),
                           label("drawgame"), label("winner"), label("stop"),
                           during(200, 210, clip("winnermc", {script("winnermc")}))}),
    });
}

MoviePart lobby()
{
    // "btn_back" has to stand through the whole clip, "btn" just in frame 42.
    Parts parts{any("btn_back"), during(42, 42, any("btn")), label("conn_host"), label("conn_host_ready"), label("conn_client"),
                label("conn_client_ready")};
    // All five have to be there together in frame 11.
    for (const char* name : {"btn1", "btn2", "label_host", "label_client", "label_back"})
        parts.push_back(during(11, 11, any(name)));
    return clip("spr_lan", std::move(parts));
}
}

// Builds a new map with each call. It is sorted by path, so the order of the entries does not
// matter, but a path may stand here only once: a second entry with the same key would be dropped
// without a word.
std::map<std::string, std::vector<MoviePart>> interfaceParts()
{
    // An entry without parts asks just that the clip exists. Those with parts list what the code
    // reaches for: SelecterItemUI, for one, stops "mc" inside "select_item_mc" at a frame and
    // plays from the label "select".
    return {
        {ResUtils::common_ui, {
            clip("trans_mc", {label("fadin"), label("fadout"), label("stop")}),
            clip("logo_movie"), clip("mc_wzbtn"), clip("select_arrow_mc"), clip("mc_congratulations"), clip("mc_win_all"),
            picture("cover_bgimg"),
        }},
        {ResUtils::fight, {
            fightUI(),
            clip("loading_fight_mc", {holder("sltui", {progressBar()})}),
            clip("qbar_fzqi_mc", {any("barmc")}),
            clip("hits_num_mc"), clip("time_txtmc"), clip("txtmc_score"), clip("player_pos_p1"), clip("player_pos_p2"),
        }},
        {ResUtils::gameover, {
            clip("stg_gameover_mc", {label("continue"), label("continue_yes"), label("continue_no"), label("gameover"),
                                     during(2, 124, holder("ct_char")), during(50, 50, any("btn_yes")),
                                     during(50, 50, any("btn_no")), during(125, 238, holder("ct_score")),
                                     during(238, 238, any("btn_back"))}),
        }},
        {ResUtils::howtoplay, {clip("movie_howtoplay", {label("skip")})}},
        {ResUtils::loading, {clip("loading_cover_mc", {progressBar()}), clip("vs_mc")}},
        {ResUtils::select, {
            clip("select_item_mc", {clip("mc"), label("select")}),
            clip("slt_item_mc", {holder("ct")}),
            clip("select_fighter", {holder("ct")}),
            clip("selected_fighter_mc", {holder("ct", {holder("ct")})}),
            clip("select_map_mc", {any("bg"), holder("ct")}),
            clip("stg_select"), clip("select_bg_mc"), clip("select_map_txt_mc"),
        }},
        {ResUtils::setting, {
            clip("stg_set_ui", {clip("brelvic", {label("key_fadin"), label("key_fadout")})}),
            clip("keyset_mc", {holder("keysmc")}),
            clip("key_set_dialog_mc", {holder("ct_msg"), holder("ct_keyname"), text("txt")}),
            clip("txt_arrow_mc"),
        }},
        {ResUtils::title, {clip("stg_title", {label("menu"), during(51, 75, holder("btnct"))})}},
        {ResUtils::win_ui, {
            lobby(),
            clip("dialog_host", {any("btn_ok"), any("btn_back")}),
            clip("check_line_mc", {text("txt"), text("txt_en")}),
            clip("ckmc", {holder("txtmc", {text("txt")})}),
        }},
    };
}
