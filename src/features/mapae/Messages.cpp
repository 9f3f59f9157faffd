// What the player holds of tablets, wears and has collected, as the server says it.
#include "core/Counts.h"
#include "core/Player.h"
#include "core/Wallet.h"
#include "engine/base/Lists.h"
#include "features/draws/Draws.h"
#include "features/mapae/Tablets.h"
#include "features/mapae/UICon_Mapae.h"
#include "net/Handler.h"
#include "net/packets/Awakening.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "world/characters/Persona.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

namespace {
auto& held() { return GameMain::dicMapae_HoldData; }

void take(const MapaeInfo& one) {  // as the server has it; without copies it is gone
  if (one._i32Count < 1) return void(held().erase(one._i32Index));
  held().set(one._i32Index, {.iMapae_Index = one._i32Index,
                             .iMapae_Cnt = countOf(one._i32Count),
                             .iMapae_Level = one._i32Level,
                             .iMapae_BonusPercent = one._i32BonusPercent,
                             .iMapae_OptionStat = one._i32option,
                             .iMapae_OptionStatValue = one._i32optionValue,
                             .bIsLock = one._bDecompositionLock});
}
void setCopies(int tablet, int copies) {
  if (copies < 1) return void(held().erase(tablet));
  MapaeData its = tablets::dataOf(tablet);
  its.iMapae_Cnt = countOf(copies);
  held().set(tablet, its);
}

void ReceivemapaeList(const SP_MAPAE_LIST& list) {
  held().clear();
  for (const MapaeInfo& one : list._mapaeInven) {
    if (one._i32Index == 0) break;
    if (!held().contains(one._i32Index)) take(one);
  }
  GameMain::listMapae_RegistData.assign(list._equipSlot.begin(), list._equipSlot.end());
  for (const int worn : GameMain::listMapae_RegistData)
    if (worn != 0 && !held().contains(worn)) Log::log("없는 마패 유니크를 장착 중입니다. 유니크 : {}", worn);
  GameMain::imapae_Skin = list._i32SkinMapaeIndex;
  tablets::tellChange();
}
void ReceivemapaePiece(const SP_MAPAE_PIECE& news) {
  GameMain::mapaePiece = news._i32MapaePiece;
  tablets::changed.tell();
}
void ReceivemapaeCollection(const SP_MAPAE_COLLECTION& list) {
  for (size_t i = 0; i < list._i32CollectionIndex.size() && list._i32CollectionIndex[i] != 0; ++i) {
    const int tablet = list._i32CollectionIndex[i];
    if (!tablets::collectionRow(tablet)) Log::log("문서에 없는 마패 수집 인덱스 :{}", tablet);
    GameMain::dicMapae_CollectionData.set(tablet, list._i32CollectionCount[i]);
  }
  tablets::tellChange();
}
void ReceiveMapaeGet(const SP_MAPAE_GET& news) {
  const int tablet = news._i32MapaeDataIndex;
  if (!tablets::row(tablet)) return Log::error("문서 상 없는 마패 인덱스를 받았습니다. 인덱스: {}", tablet);
  const bool isNew = !held().contains(tablet) && news._i32MapaeCount > 0;
  setCopies(tablet, news._i32MapaeCount);
  if (isNew) {
    held()[tablet].iMapae_Level = news._i32MapaeLevel;
    BadgeManager_New::Update_Mapae_Redraw(true);
  }
  GameMain::dicMapae_CollectionData.set(tablet, news._i32MapaeCollectionCount);
  tablets::tellChange();
}
const net::Handler onList(ReceivemapaeList), onPiece(ReceivemapaePiece), onCollection(ReceivemapaeCollection),
    onGet(ReceiveMapaeGet);

// --- worn, locked, scrapped

// What was chosen has been worn, taken off or scrapped.
void unchoose() {
  if (auto* screen = shown<UICon_Mapae>()) screen->UpdateUI();
}
void showPieces(int count) {
  UIManager::UIOpen_UICon_Confirm_Result({tablets::piece}, {false}, {count}, tr("UI.UIConInven.Decomposition.Result"),
                                         {});
}
void showNewLooks() {  // he mounts anew
  if (player::rides())
    NetworkProcess::Ridef(FieldObjectManage::me()->unique, 1, 0, tablets::inSlot(0),
                          FieldObjectManage::me<Persona>()->isFlagOn);
}

void ReceiveMapae(const SP_MAPAE& answer) {
  using namespace NetworkProcess;
  if (failed(answer.i32Result)) return tablets::changed.tell();  // nothing is chosen any more
  const int tablet = answer.i32MapaeIndex;
  auto& slots = GameMain::listMapae_RegistData;
  const bool known = answer.i32MapaeSlotIndex >= 0 && size_t(answer.i32MapaeSlotIndex) < slots.size();
  switch (answer.i32RequestType) {
    case ENUM_MAPAE_EQUIP:
      if (known) slots[size_t(answer.i32MapaeSlotIndex)] = tablet;
      GameMain::SoundEffect("Sound_Twelve_Equip", 0.1f, true);
      break;
    case ENUM_MAPAE_UNEQUIP:
      if (known) slots[size_t(answer.i32MapaeSlotIndex)] = 0;
      break;
    case ENUM_MAPAE_DECOMPOSITION:
      if (!held().contains(tablet)) return Log::error("없는 마패 유니크입니다. 마패 유니크: {}", tablet);
      setCopies(tablet, held()[tablet].iMapae_Cnt - 1);
      showPieces(answer.i32DecompositionCount);
      break;
    case ENUM_MAPAE_LOCK:
      if (MapaeData* its = held().find(tablet)) its->bIsLock = answer.bLock;
      break;
    case ENUM_MAPAE_EQUIP_SKIN:
    case ENUM_MAPAE_UNEQUIP_SKIN:
      GameMain::imapae_Skin = answer.i32RequestType == ENUM_MAPAE_EQUIP_SKIN ? tablet : 0;
      showNewLooks();
      break;
  }
  tablets::tellChange();
  constexpr int ofChosen[] = {ENUM_MAPAE_EQUIP, ENUM_MAPAE_UNEQUIP, ENUM_MAPAE_DECOMPOSITION};
  if (holds(ofChosen, answer.i32RequestType)) unchoose();
}
void ReceiveMapaeAuto(const SP_MAPAE_AUTO& answer) {
  if (answer.i32Result != 0) return Log::error("마패 일괄분해 result: {}", int(answer.i32Result));
  const size_t count = std::min(size_t(std::max(answer.i32ScrapCount, 0)), answer.i32MapaeDecompositionIndex.size());
  for (size_t i = 0; i < count && answer.i32MapaeDecompositionIndex[i] != 0; ++i)
    if (held().contains(answer.i32MapaeDecompositionIndex[i]))
      setCopies(answer.i32MapaeDecompositionIndex[i], answer.i32MapaeDecompositionCount[i]);
  showPieces(answer.i32PieceCount);
  tablets::tellChange();
  unchoose();
}
const net::Reply onAction(ReceiveMapae), onScrap(ReceiveMapaeAuto);

// --- grown

constexpr int missed = 1;

void ReceiveMapaeUpgrade(const SP_MAPAE_UPGRADE& answer) {
  const int tablet = answer.i32MapaeIndex;
  MapaeData* its = held().find(tablet);
  constexpr int raises = 0;
  if (answer.i32Result == missed) {
    toast("마패 강화에 실패했습니다.");
  } else if (answer.i32Result == 0 && answer.i32RequestType == raises) {
    if (its && tablets::row(answer.NewMapae._i32Index)) {
      its->iMapae_Level = answer.NewMapae._i32Level;
      its->iMapae_BonusPercent = answer.NewMapae._i32BonusPercent;
      its->iMapae_OptionStat = answer.NewMapae._i32option;
      its->iMapae_OptionStatValue = answer.NewMapae._i32optionValue;
      toastGood("마패 강화에 성공했습니다.");
    } else {
      Log::error("성장 결과가 없는 마패입니다. 인덱스: {}", int(answer.NewMapae._i32Index));
    }
  } else if (answer.i32Result == 0) {
    if (its && tablets::row(tablet)) {
      const MapaeData before = *its;
      held().erase(tablet);
      MapaeData anew = tablets::dataOf(tablet);
      anew.iMapae_Cnt = before.iMapae_Cnt;
      anew.bIsLock = before.bIsLock;
      held().set(tablet, anew);
      toastGood("마패 초기화를 성공했습니다.");
    } else {
      Log::error("없는 마패를 초기화에 사용했습니다. 인덱스: {}", tablet);
    }
  }
  tablets::tellChange();
  auto* screen = shown<UICon_Mapae>();
  if (screen && screen->GrowUpCon->activeSelf())
    screen->GrowUpCon->SetUpgradeResult(answer.i32Result);
  else if (answer.i32Result != missed)
    failed(answer.i32Result);
}

void ReceiveMapaeEvolution(const SP_MAPAE_EVOLUTION& answer) {
  const int made = answer._i32NewMapaeIndex;
  if (answer._bEvlolution) {
    if (!tablets::row(made))
      Log::log("진화 결과가 문서 상 없는 마패입니다. 인덱스: {}", made);
    else if (tablets::grade(made) <= keptAtOnce)
      setCopies(made, held().get(made).iMapae_Cnt + 1);
    else
      cardKind(GachaType::MAPAE).redrawWaits(true);
  } else {
    toast("마패 합성에 실패했습니다.");
    if (answer._i32Result > missed) failed(answer._i32Result);  // no bad luck: he reads why
    NetworkMain::Request_Synthesis_FullStack_Count(int(RewardType::Mapae));
    Log::error("마패 진화 result: {}", int(answer._i32Result));
  }
  for (const MapaeInfo& one : answer._stMapaeinfo)
    if (one._i32Index != 0 && held().contains(one._i32Index)) take(one);
  tablets::tellChange();
  if (auto* screen = shown<UICon_Mapae>()) screen->GrowUpCon->SetEvolutionResult(answer._bEvlolution, made);
}
const net::Reply onGrowth(ReceiveMapaeUpgrade), onEvolution(ReceiveMapaeEvolution);
}  // namespace
