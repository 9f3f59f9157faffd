// What becomes of each package once it has come.
#include "engine/base/Clock.h"
#include "engine/media/Film.h"
#include "engine/services/PackageCache.h"
#include "engine/services/Preferences.h"
#include "startup/DataHolder.h"
#include "startup/FlowHooks.h"
#include "startup/SceneProcess.h"

Routine SceneProcess::LoadDataInfoFromBundle(std::string bundleName, int bundleVer, float size,
                                             std::string strDownExplain, std::string strDownExplain2) {
  const Later<Package> arrival;
  const PackageRow row{bundleName, bundleVer, size, strDownExplain, strDownExplain2};
  Package* const held = DataHolder::Instance().package(bundleName);
  // A map's own package only has to reach the device.
  if (held || !PackageCache::has(bundleName, bundleVer)) co_await fetch(row, arrival);
  if (held) *held = arrival.get();
  if (bundleName == "audio_clip") {  // in place of those of an older version
    Sounds::forgetAll();
    Sounds::addPackage(*held);
  }
  loaded(bundleName, bundleVer);
}

Routine SceneProcess::LoadSpriteAtlasDataFromBundle(int bundleVer, float size, std::string strDownExplain,
                                                    std::string strDownExplain2) {
  const Later<Package> arrival;
  const PackageRow row{"sprite_atlas", bundleVer, size, strDownExplain, strDownExplain2};
  co_await fetch(row, arrival);
  Log::log("SpriteAtlas Set");
  const Package package = arrival.get();
  double began = Clock::realTime();
  for (const Asset& asset : package->assets()) {
    std::string* const field = asset.kind == "atlas" ? DataHolder::Instance().atlas(asset.name) : nullptr;
    if (!field) continue;
    guarded("the atlas " + asset.name, [&] { Sprites::addAtlas(asset.name, package); });
    *field = asset.name;
    if (Clock::realTime() - began < 0.01) continue;
    co_await nextFrame;  // large pictures take a moment each, and the bar goes on meanwhile
    began = Clock::realTime();
  }
  loaded("sprite_atlas", bundleVer);
}

Routine SceneProcess::Load_LoginBGEffectsPrefab_FromBundle(int bundleVer, float size, std::string strDownExplain,
                                                           std::string strDownExplain2) {
  const Later<Package> arrival;
  const PackageRow row{"login_bg_effects", bundleVer, size, strDownExplain, strDownExplain2};
  co_await fetch(row, arrival);
  Log::log("LoginBGEffects Set");
  DataHolder::Instance().AssetBundle_LoginBgEffects = Films::package = arrival.get();
  loaded("login_bg_effects", bundleVer);
}

void SceneProcess::RequestAtlas(const std::string& atlasName,
                                const std::function<void(const std::string&)>& callback) const {
  const std::string* atlas = DataHolder::Instance().atlas(atlasName);
  if (!atlas) return Log::error("{}에 해당하는 Sprite Atlas를 등록하세요: SceneProcess-RequestAtlas", atlasName);
  if (!atlas->empty()) callback(*atlas);
}

// --- what monsters' skills look like: no part of the start-up, and nobody waits for it

void SceneProcess::openNpcSkills() {
  if (npcSkills_.running()) return;
  for (const std::string& line : assetbundle_list)
    if (const auto row = readRow(line); row && row->name == "npc_skill_info") npcSkills_ = start(fetchNpcSkills(*row));
}
Routine SceneProcess::fetchNpcSkills(PackageRow row) {
  const std::string address = GetBundleURL() + "/" + row.name;
  const Later<PackageCache::Delivery> request = PackageCache::request(row.name, address, row.version);
  co_await request;
  DataHolder::Instance().AssetBundle_NPCSkillInfo = request.get().package;
  if (request.get().package)
    PackageCache::dropOlder(row.name, row.version);
  else
    co_await seconds(60);  // then it may be tried again
}

// --- content that is built in: only scenes and their sounds, nothing to fetch

Routine SceneProcess::LoadDataFromResources() {
  if (EditorDataType != enum_EditorDataType::리소스폴더에서) co_await nextFrame;
  double began = Clock::realTime();
  const auto tell = [&began](std::string_view step) {
    const double now = Clock::realTime();
    Log::log("{} : {:.0f}ms", step, (now - std::exchange(began, now)) * 1000);
  };
  co_await LoadTextDataFromResources();
  tell("Text");
  SetLoadingUI("사운드 리소스를 적용합니다. ", -1);
  co_await nextFrame;
  tell("Sound");
  for (const char* step : {"SpriteAtlas", "LoginBGEffects", "Spine"}) {
    co_await nextFrame;
    tell(step);
  }
  GoScene_Vovadu_Login();
}
