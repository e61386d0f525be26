/*
 * Turns a record's id into a wrapped movie: the record is looked up in its model, its file is
 * loaded, and the clip "root" becomes a fighter, an assister or a map. The three public loaders
 * differ only in model and type and share one template. The result comes through `back`, a failure
 * through `fail`, and either may be empty. Each wrapped root is also listed here until `dispose`.
 */
#include "ctrl/GameLoader.h"
#include "Debugger.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "data/AssisterModel.h"
#include "data/MapModel.h"
#include "fighter/Assister.h"
#include "fighter/FighterMain.h"
#include "map/MapMain.h"
#include "platform/Device.h"
#include "utils/ResUtils.h"

namespace {
std::vector<Ref<Clip>> loaded;          // the roots of the movies of this match

void prepare(const Movie& movie) { prepareDrawing(movie, MainGame::I().root()->scaleY); }

/// Loads the record's movie and wraps its root.
template <class Wrapper, class Record>
void load(Record* data, std::function<void(Wrapper*)> back, GameLoader::Fail fail, GameLoader::Process process)
{
    const auto failed = [fail] {
        if (fail) fail("加载文件错误");
    };
    // `record` holds a reference, so the data outlives the wait for the file. `failed` is copied
    // into both callbacks because either may be the one that runs.
    const auto wrap = [=, record = Ref(data)](Movie* movie) {
        Ref<Wrapper> wrapper;
        // A movie without a usable root, or one that cannot be prepared, ends in `failed`. `back`
        // is called after the try block, so an exception from the caller's own code is not
        // reported as a loading error.
        try {
            const Ref<Clip> root = movie->clip("root");
            wrapper = makeRef<Wrapper>(root);
            wrapper->data = record;
            loaded.push_back(root);
            prepare(*movie);
        } catch (const std::exception& error) {
            Debugger::log("GameLoader.loadSWF :: " + record->fileUrl, error.what());
            return failed();
        }
        if (back) back(wrapper);
    };
    AssetManager::I().loader().loadSwf(data->fileUrl, wrap, [failed, url = data->fileUrl] {
        Debugger::log("GameLoader.loadSWF :: 找不到文件:", url);
        failed();
    }, process);
}

void unknown(const char* call, const std::string& id, const GameLoader::Fail& fail, const char* message)
{
    trace(std::string("GameLoader.") + call + " :: ID不存在: " + id);
    if (fail) fail(message);
}
}

void GameLoader::loadFighter(const std::string& id, std::function<void(FighterMain*)> back, Fail fail, Process process)
{
    if (auto* data = FighterModel::I().getFighter(id)) load(data, std::move(back), std::move(fail), std::move(process));
    else unknown("loadFighter", id, fail, "角色ID错误");
}

void GameLoader::loadAssister(const std::string& id, std::function<void(Assister*)> back, Fail fail, Process process)
{
    if (auto* data = AssisterModel::I().getAssister(id)) load(data, std::move(back), std::move(fail), std::move(process));
    else unknown("loadAssister", id, fail, "角色ID错误");
}

void GameLoader::loadMap(const std::string& id, std::function<void(MapMain*)> back, Fail fail, Process process)
{
    if (auto* data = MapModel::I().getMap(id)) load(data, std::move(back), std::move(fail), std::move(process));
    else unknown("loadMap", id, fail, "场景ID错误");
}

void GameLoader::prepareShared()
{
    prepare(AssetManager::I().effectMovie());
    prepare(ResUtils::I().getMovie(ResUtils::fight));
}

void GameLoader::dispose()
{
    // Clearing the list drops only its own references. A root that is still held elsewhere lives
    // on, but with its clips stopped.
    for (auto& root : loaded) stopAllClips(root);
    loaded.clear();
}
