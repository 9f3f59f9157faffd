// The operator's list of content packages, and the way of each to its loader.
#include <cerrno>

#include "core/AppHooks.h"
#include "engine/base/FromChars.h"
#include "engine/base/TextUnits.h"
#include "engine/services/Folders.h"
#include "engine/services/PackageCache.h"
#include "engine/services/Preferences.h"
#include "startup/DataHolder.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/login/ConfirmManager_Update.h"

namespace {
constexpr float large = 10;  // MB; from here on the player is asked first and sees how far it is

std::vector<std::string> split(std::string_view text, char at, bool keepEmpty) {
  std::vector<std::string> parts;
  for (size_t from = 0; from <= text.size();) {
    const size_t to = std::min(text.find(at, from), text.size());
    if (keepEmpty || to > from) parts.emplace_back(text.substr(from, to - from));
    from = to + 1;
  }
  return parts;
}

template <class Number>
bool read(const std::string& cell, Number& number) {
  return fromChars(cell.data(), cell.data() + cell.size(), number).ec == std::errc();
}

bool isComment(const std::string& line) { return line.substr(0, line.find('\t')).find(';') != std::string::npos; }
bool isVersionOnly(std::string_view name) { return name == "bgm_version" || name == "audio_version"; }
bool isMap(std::string_view name) { return name.find("map_prefab_") != std::string::npos; }
bool isSkipped(std::string_view name) { return name == "npc_skill_info" || name == "map_scene"; }
bool hasLoader(std::string_view name) {
  if (isSkipped(name)) return false;
  return name == "en_textdata" || name == "sprite_atlas" || DataHolder::Instance().package(name) || isMap(name);
}

void replaceAll(std::string& text, std::string_view mark, const std::string& by) {
  for (size_t at = 0; (at = text.find(mark, at)) != std::string::npos; at += by.size())
    text.replace(at, mark.size(), by);
}

bool isOneOf(std::initializer_list<int> reasons, const std::string& error) {
  return std::any_of(reasons.begin(), reasons.end(), [&](int reason) {
    return error.find(std::generic_category().message(reason)) != std::string::npos;
  });
}
bool diskIsFull(const std::string& error) { return isOneOf({ENOSPC, EDQUOT, EFBIG}, error); }
bool diskIsClosed(const std::string& error) { return isOneOf({EACCES, EPERM, EROFS, ENOTDIR, EIO}, error); }

constexpr const char* listKey = "assetbundle_list";
constexpr const char* brokenList = "리소스 목록을 확인할 수 없습니다.\n잠시후 다시 시도해 주세요.";
}  // namespace

std::optional<SceneProcess::PackageRow> SceneProcess::readRow(const std::string& line) {
  const auto cells = split(line, '\t', true);
  PackageRow row;
  if (cells.size() < 5 || !read(cells[1], row.version) || !read(cells[2], row.size)) return {};
  row.name = cells[0];
  row.progress = cells[3];
  row.applying = cells[4];
  return row;
}

std::string SceneProcess::GetBundleURL() {
  if (EditorDataType == enum_EditorDataType::스트리밍폴더에서_번들)
    strBundleURL = packageFolder.empty() ? Folders::content : packageFolder;
  return strBundleURL;
}

Routine SceneProcess::DownLoad_Assetbundle_list() {
  _LoadingUIManager->showTutorialPicture(false);
  assetbundle_DownLoadCheck = 0;
  fDownloadedSize = fBundleDownLoadSize = 0;
  loadingUI->show();
  if (_LoadingUIManager->ProgressBg) _LoadingUIManager->ProgressBg->show();
  SetLoadingUI("다운로드 확인", -1);

  const Later<Package> arrival;
  const PackageRow listRow{.name = listKey, .version = iVersion_Bundle};
  co_await fetch(listRow, arrival);
  const Package list = arrival.get();
  const auto text =
      std::find_if(list->assets().begin(), list->assets().end(), [](const Asset& a) { return a.kind == "text"; });
  assetbundle_list = text == list->assets().end() ? std::vector<std::string>() : split(text->bytes, '\n', false);
  if (!countDownloads()) {
    PackageCache::dropOlder(listKey, iVersion_Bundle + 1);  // the next start asks for a better one
    stopStartUp(brokenList);
    co_return;
  }
  if (fBundleDownLoadSize > large) {
    ConfirmManager_Update->show();
    ConfirmManager_Update->SetConfirm(fBundleDownLoadSize, [this](bool yes) { Connect_ConfirmRecive(yes); });
    co_return;
  }
  SetLoadingUI("리소스 적용하는중", -1);
  start(BundleDownLoad());
}

// How much is out of date. False when the list is no list.
bool SceneProcess::countDownloads() {
  const bool fresh = Preferences::number(listKey) < iVersion_Bundle;
  bool any = false;
  for (const std::string& line : assetbundle_list) {
    if (isComment(line)) continue;
    const auto row = readRow(line);
    const std::string name = line.substr(0, line.find('\t'));
    if (!row && (hasLoader(name) || isVersionOnly(name))) {
      Log::error("A line of the package list can't be read: {}", line);
      return false;
    }
    any = any || row;
    if (!fresh || !row) continue;
    ++assetbundle_DownLoadCheck;
    if (Preferences::number(name) < row->version && !isSkipped(name)) fBundleDownLoadSize += row->size;
  }
  fBundleDownLoadSize = std::trunc(fBundleDownLoadSize * 10) / 10;
  return any;
}

void SceneProcess::Connect_ConfirmRecive(bool confirm) {
  if (!confirm) return app::ForceQuit();
  _LoadingUIManager->showTutorialPicture(true);
  start(BundleDownLoad());
}

void SceneProcess::Connect_ConfirmRecive2(bool confirm) {
  bLowBundle = confirm;
  Preferences::set("LowBundleC", int(confirm));
  if (EditorDataType == enum_EditorDataType::리소스폴더에서)
    start(LoadDataFromResources());
  else
    start(DownLoad_Assetbundle_list());
}

Routine SceneProcess::BundleDownLoad() {
  const bool isLarge = fBundleDownLoadSize > large;
  if (isLarge) {
    PlayBundleVideo();
    UpdateAndLogin_AudioPlay(false);
  }
  co_await AssetBundleLoad_New();
  if (assetbundle_DownLoadCheck == 0) Preferences::set(listKey, iVersion_Bundle);
  StopBundleVideo();
  if (_LoadingUIManager->ProgressBg) _LoadingUIManager->ProgressBg->hide();
  if (isLarge) UpdateAndLogin_AudioPlay(true);
  _LoadingUIManager->showTutorialPicture(false);
  GoScene_Vovadu_Login();
}

Routine SceneProcess::AssetBundleLoad_New() {
  bundleIndex = 0;
  bundleDownloadCnt = int(assetbundle_list.size());
  const auto opened = openCached();
  for (size_t i = 0; i < assetbundle_list.size(); ++i, ++bundleIndex) {
    const auto row = isComment(assetbundle_list[i]) ? std::nullopt : readRow(assetbundle_list[i]);
    if (!row) continue;
    if (isVersionOnly(row->name)) Preferences::set(row->name, row->version);
    if (!hasLoader(row->name)) continue;
    const PackageRow r = *row;
    if (r.name == "en_textdata")
      co_await LoadTextDataFromBundle(r.version, r.size, r.progress, r.applying);
    else if (r.name == "sprite_atlas")
      co_await LoadSpriteAtlasDataFromBundle(r.version, r.size, r.progress, r.applying);
    else if (r.name == "login_bg_effects")
      co_await Load_LoginBGEffectsPrefab_FromBundle(r.version, r.size, r.progress, r.applying);
    else
      co_await LoadDataInfoFromBundle(r.name, r.version, r.size, r.progress, r.applying);
    if (r.name == "en_textdata") co_await nextFrame;  // the tables fill one; the others share theirs
  }
  Log::log("AssetBundleLoad_New _End");
}

// What the device has already is opened beside the frames, in the order in which it is wanted.
std::vector<Later<PackageCache::Delivery>> SceneProcess::openCached() {
  std::vector<Later<PackageCache::Delivery>> all;
  for (const std::string& line : assetbundle_list) {
    const auto row = isComment(line) ? std::nullopt : readRow(line);
    if (row && hasLoader(row->name) && !isMap(row->name) && PackageCache::has(row->name, row->version))
      all.push_back(PackageCache::request(row->name, GetBundleURL() + "/" + row->name, row->version));
  }
  return all;
}

void SceneProcess::showProgress(const PackageRow& row, float arrived) {
  const float all = fBundleDownLoadSize, part = std::min(1.0f, fDownloadedSize / all + arrived * row.size / all);
  std::string text = row.progress;
  replaceAll(text, "@", std::to_string(bundleIndex));
  replaceAll(text, "※", std::to_string(bundleDownloadCnt));
  replaceAll(text, "#", fmt::format("{:.1f}", part * all));
  replaceAll(text, "$", fmt::format("{:.1f}", all));
  SetLoadingUI(text, part);
}

Routine SceneProcess::fetch(PackageRow row, Later<Package> result) {
  const std::string address = GetBundleURL() + "/" + row.name;
  while (!PackageCache::ready()) co_await nextFrame;
  PackageCache::dropOlder(row.name, row.version);  // a device may have room for one only
  Log::log("{} / {}", address, row.version);
  const Later<PackageCache::Delivery> request = PackageCache::request(row.name, address, row.version);
  const bool isLarge = fBundleDownLoadSize > large;
  while (!request.done()) {
    if (isLarge) showProgress(row, request.progress());
    co_await nextFrame;
  }

  const PackageCache::Delivery& delivery = request.get();
  if (!delivery.package) {
    if (delivery.damaged)
      stopStartUp("리소스 파일이 손상되었습니다.\n잠시후 다시 시도해 주세요.");
    else if (diskIsFull(delivery.error))
      stopStartUp("저장 공간이 부족합니다.\n공간을 확보한 후 다시 실행해 주세요.");
    else if (diskIsClosed(delivery.error))
      stopStartUp("저장 공간에 파일을 저장할 수 없습니다.\n저장 권한을 확인한 후 다시 실행해 주세요.");
    else
      CheckInternet();
    co_await nextFrame;  // stopped with all the others: nothing below runs
  }
  if (!isLarge && !row.applying.empty()) SetLoadingUI(row.applying, -1);
  if (isLarge && Preferences::number(row.name) < row.version) fDownloadedSize += row.size;
  result.finish(delivery.package);
}

void SceneProcess::loaded(const std::string& name, int version) {
  Preferences::set(name, version);
  --assetbundle_DownLoadCheck;
}

Routine SceneProcess::_GetBundle(int mapIdx, std::function<void(const Asset*)> callback) {
  const std::string name = fmt::format("Map_{:04}_Object", mapIdx);
  const Package& maps = DataHolder::Instance().AssetBundle_Prefab_Map;
  co_await nextFrame;
  callback(maps ? maps->find(name, "template") : nullptr);
}

// --- beginning anew

void SceneProcess::ClearCache() {
  PackageCache::clear();
  static constexpr const char* packages[] = {"OpeningVideoViewingCount",
                                             "assetbundle_list",
                                             "login_bg_effects",
                                             "en_textdata",
                                             "sprite_atlas",
                                             "map_info",
                                             "npc_info",
                                             "pc_info",
                                             "pet_info",
                                             "buff_info",
                                             "prefabs",
                                             "skill_info",
                                             "bgm_version",
                                             "audio_clip",
                                             "effect_prefab",
                                             "spine_prefab",
                                             "cashstore_prefab",
                                             "mapinfo_control",
                                             "map_prefab",
                                             "audio_version",
                                             "model",
                                             "horse_model",
                                             "item_model",
                                             "pooling_object",
                                             "image",
                                             "charbgeffects",
                                             "uicon_prefab",
                                             "cameraaction_info"};
  static constexpr int maps[] = {1,    6,    7,    11,   51,   101,  102,  103,  104,  106, 111, 121,
                                 151,  153,  154,  201,  211,  212,  301,  401,  411,  501, 511, 1001,
                                 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1101, 9998, 9999};
  for (const char* name : packages) Preferences::set(name, 0);
  for (int map : maps) Preferences::set(fmt::format("map_prefab_{:04}", map), 0);
}

void SceneProcess::ClearCache_ConfirmRecive(bool confirm) {
  if (confirm) {
    Preferences::set("Token_JWT", "");
    Preferences::set("DeviceUID", " ");
    Preferences::remove("SocialLoginType");
    ClearCache();
  }
  callLater("GameStart", 1, [this] { GameStart(); });
}
