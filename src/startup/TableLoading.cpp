// The tables: a package within a package, enciphered.
#include "data/TableRegistry.h"
#include "data/growth/TextData_EngraveTransform.h"
#include "data/settings/TextData_Define.h"
#include "engine/content/Localization.h"
#include "engine/services/Cipher.h"
#include "engine/services/PackageCache.h"
#include "startup/BuildSettings.h"
#include "startup/SceneProcess.h"
#include "startup/TablePackage.h"

namespace {
constexpr const char* package = "en_textdata";
}  // namespace

Package openTablePackage(const Package& outer, const std::string& key, const std::string& iv) {
  const Asset* text = outer->find(package, "text");
  const auto secret = text ? Cipher::fromBase64(text->bytes) : std::nullopt;
  auto plain =
      secret ? Cipher::decryptRc2(*secret, SceneProcess::StringToByteArray(key), SceneProcess::StringToByteArray(iv))
             : std::nullopt;
  if (!plain) throw Failure("the tables can't be deciphered");
  std::string error;
  if (Package inner = ContentPackage::open(*std::move(plain), &error)) return inner;
  throw Failure("the tables' package: " + error);
}

Routine SceneProcess::LoadTextDataFromBundle(int bundleVer, float size, std::string strDownExplain,
                                             std::string strDownExplain2) {
  const Later<Package> arrival;
  const PackageRow row{package, bundleVer, size, strDownExplain, strDownExplain2};
  co_await fetch(row, arrival);
  Log::log("EnTextData Set");
  const BuildSettings& build = BuildSettings::current();
  const bool own = EditorDataType == enum_EditorDataType::스트리밍폴더에서_번들;
  const bool read = guarded("loading the tables", [&] {
    LoadTextData(
        openTablePackage(arrival.get(), own ? build.tableKey : gainedKey, own ? build.tableIv : gainedIv)->assets());
  });
  if (!read) {
    PackageCache::dropOlder(package, bundleVer + 1);  // the next start fetches them anew
    stopStartUp("게임 데이터를 적용하지 못했습니다.\n잠시후 다시 시도해 주세요.");
    co_await nextFrame;  // stopped: nothing below runs
  }
  loaded(package, bundleVer);
}

void SceneProcess::LoadTextData(const std::vector<Asset>& textData) {
  const auto named = [&](std::string_view name) {
    const auto at = std::find_if(textData.begin(), textData.end(),
                                 [&](const Asset& a) { return a.kind == "text" && a.name == name; });
    return at == textData.end() ? nullptr : &*at;
  };
  constexpr std::string_view defines = "Vovadu_Define";
  if (const Asset* define = named(defines)) tables::read(*define);
  // Before the tables: many of them translate what they read.
  if (TextDataHolder::GetTextData_Define().isOn("Use_UpdateLocalizeSource"))
    UpdateLangouageSouce(named("Localization"));
  for (const Asset& asset : textData) {
    if (asset.kind != "text") continue;
    SaveTextDataHash(asset);
    if (asset.name != defines) tables::read(asset);
  }
  TextDataHolder::GetTextData_EngraveTransform().AfterReadTextdata();
}

void SceneProcess::SaveTextDataHash(const Asset& text) {
  const auto place = std::find(hashValidTexts.begin(), hashValidTexts.end(), text.name);
  if (place == hashValidTexts.end()) return;
  const std::string digest = Cipher::sha256(text.bytes);
  std::copy(digest.begin(), digest.end(), textHashs.begin() + 32 * (place - hashValidTexts.begin()));
}

void SceneProcess::UpdateLangouageSouce(const Asset* text) {
  if (!text) return;
  Localization::import(text->bytes);
  AfterUpdate_Set();
}

Routine SceneProcess::LoadTextDataFromResources() { co_await nextFrame; }
