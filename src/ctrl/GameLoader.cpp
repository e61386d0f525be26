#include "ctrl/GameLoader.h"
#include "Debugger.h"
#include "ctrl/AssetManager.h"
#include "data/AssisterModel.h"
#include "data/MapModel.h"
#include "fighter/Assister.h"
#include "fighter/FighterMain.h"
#include "map/MapMain.h"

namespace {
std::vector<Ref<Clip>> loaded;          // the roots of the movies of this match

/// Loads the record's movie and wraps its root.
template <class Wrapper, class Record>
void load(Ref<Record> record, const std::string& id, const char* unknown, std::function<void(Wrapper*)> back,
          GameLoader::Fail fail, GameLoader::Process process)
{
    const auto failed = [fail](const char* message) {
        if (fail) fail(message);
    };
    if (!record) {
        Debugger::log("GameLoader: ID不存在:", id);
        return failed(unknown);
    }
    const auto wrap = [=](Movie* movie) {
        Ref<Wrapper> wrapper;
        try {
            const Ref<Clip> root = movie->clip("root");
            wrapper = makeRef<Wrapper>(root);
            wrapper->data = record;
            loaded.push_back(root);
        } catch (const std::exception& error) {
            Debugger::log("GameLoader:", record->fileUrl, error.what());
            return failed("加载文件错误");
        }
        if (back) back(wrapper);
    };
    AssetManager::I().loader().loadSwf(record->fileUrl, wrap, [=] {
        Debugger::log("GameLoader: 找不到文件:", record->fileUrl);
        failed("加载文件错误");
    }, process);
}
}

void GameLoader::loadFighter(const std::string& id, std::function<void(FighterMain*)> back, Fail fail, Process process)
{
    load(Ref(FighterModel::I().getFighter(id)), id, "角色ID错误", std::move(back), std::move(fail), std::move(process));
}

void GameLoader::loadAssister(const std::string& id, std::function<void(Assister*)> back, Fail fail, Process process)
{
    load(Ref(AssisterModel::I().getAssister(id)), id, "角色ID错误", std::move(back), std::move(fail), std::move(process));
}

void GameLoader::loadMap(const std::string& id, std::function<void(MapMain*)> back, Fail fail, Process process)
{
    load(Ref(MapModel::I().getMap(id)), id, "场景ID错误", std::move(back), std::move(fail), std::move(process));
}

void GameLoader::dispose()
{
    for (auto& root : loaded) stopAllClips(root);
    loaded.clear();
}
