// What the player holds of beasts and transformations, their traits, and the books that they fill.
#include "features/companions/Companions.h"

#include "core/Buffs.h"
#include "core/Counts.h"
#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformCollectionInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "engine/base/Lists.h"
#include "features/companions/older/Control_Sinsu_Engrave.h"
#include "net/Handler.h"
#include "net/packets/Beasts.h"
#include "ui/Helpers.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/dialogs/HeldRewards.h"
#include "world/sound/SoundService.h"

Listeners<> companions::changed;
void companions::tellChange() {
  PlayData::buffsChanged.tell();
  changed.tell();
}

using companions::ofBeasts, companions::ofTransformations;

namespace {
const auto& beasts() { return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo; }
const auto& forms() { return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo; }
const auto& beastBook() { return TextDataHolder::GetTextData_SinSuCollectionInfo().m_dicTextData_SinSuCollectionInfo; }
const auto& formBook() { return TextDataHolder::GetTextData_TransformCollectionInfo().m_dicTransformCollectionInfo; }

// --- the books
template <class Rows, class Row, class Held>
std::vector<int> attained(const Rows& book, std::vector<int> Row::*wants, const Held& held) {
  std::vector<int> all;
  for (const auto& [index, entry] : book) {
    const auto& pieces = entry.*wants;
    const auto there = [&](int piece) { return piece == 0 || held.contains(piece); };
    if (std::all_of(pieces.begin(), pieces.end(), there)) all.push_back(index);
  }
  return all;
}
void SetSinSuSuJibAttain() {
  GameMain::listSinSu_SuJibAttain =
      attained(beastBook(), &_TextData_SinSuCollectionInfo::List_SinSuCollectionCondition, GameMain::dicSinSu_HoldData);
}
void SetTransformSuJibAttain() {
  GameMain::listTransform_SuJibAttain =
      attained(formBook(), &_TextData_TransformCollectionInfo::List_TransformCollectionCondition,
               GameMain::dicTransform_HoldData);
}

template <class Rows>
void attain(const char* who, const Rows& book, std::vector<int>& all, int entry, enum_StatRewardType source) {
  if (!book.contains(entry))
    Log::warning("NetworkProcess - {} NoneContains Index :{}", who, entry);
  else
    addOnce(all, entry);
  UIManager::Confirm_Win_StatReward(source, entry, 0);
  companions::tellChange();
}
void ReceiveSinsuCollect(const SP_SinSu_Collect& news) {
  if (news.iType == ofBeasts)
    attain("AddSinSuSuJibAttain", beastBook(), GameMain::listSinSu_SuJibAttain, news.iSinsuCollectIndex,
           enum_StatRewardType::SinsuSujib);
  if (news.iType == ofTransformations)
    attain("AddTransformSuJibAttain", formBook(), GameMain::listTransform_SuJibAttain, news.iSinsuCollectIndex,
           enum_StatRewardType::TransformSujib);
}

// --- what is held
template <class Info>
OrderedMap<int, int> traitsOf(const Info& info) {
  OrderedMap<int, int> traits;
  for (size_t i = 0; i < info.iSinsungStat.size(); ++i)
    if (info.iSinsungStat[i] > 0 && info.iSinsungVar[i] > 0) traits.add(info.iSinsungStat[i], info.iSinsungVar[i]);
  return traits;
}
template <class List>
void takeBeasts(const List& list) {
  auto& held = GameMain::dicSinSu_HoldData;
  held.clear();
  for (const SinsuInfo& one : list) {
    if (!beasts().contains(one.iIndex) || held.contains(one.iIndex)) continue;
    SinSuData beast(one);
    beast.dic_SinSungStat = traitsOf(one);
    held.add(one.iIndex, beast);
  }
  SetSinSuSuJibAttain();
}

void ReceiveSinsuList(const SP_SinSu_List& all) {
  GameMain::_iSinsu_SkinIndex = all.i32SinsuSkinIndex;
  GameMain::_iTransform_SkinIndex = all.i32AvatarSKinIndex;
  takeBeasts(all.stSinsuList);
  auto& held = GameMain::dicTransform_HoldData;
  held.clear();
  for (const TransInfo& one : all.stTransformList) {
    if (!forms().contains(one.iIndex)) continue;
    if (held.contains(one.iIndex)) {
      Log::error("Error Key : {}", one.iIndex);
      continue;
    }
    Log::log("Key : {}", one.iIndex);
    held.add(one.iIndex, {.iTransform_Index = one.iIndex,
                          .iTransform_Cnt = countOf(one.iCount),
                          .dic_SinSungStat = traitsOf(one),
                          .iItemIndex = one.iSinsungItemIndex});
  }
  for (const TransEngraveInfo& one : all.stTransformEngraveList) {
    if (TransformData* engraved = held.find(one.iIndex)) engraved->_i32EngraveIndex = one._i32EngraveIndex;
    if (one.iIndex < 0) older::beastEngravings.set(-one.iIndex, one._i32EngraveIndex);
  }
  SetTransformSuJibAttain();
  companions::tellChange();
}
void ReceiveBeastList(const SP_SINSULIST& list) {
  takeBeasts(list._ArrSinsuId);
  companions::tellChange();
}

void ReceiveSinsu(const SP_SinSu& one) {
  const int index = one.iSinsuIndex;
  if (one.iType == ofBeasts) {
    if (!beasts().contains(index)) return;
    const bool isNew = !GameMain::dicSinSu_HoldData.contains(index);
    SinSuData& beast = GameMain::dicSinSu_HoldData[index];
    beast.iSinSu_Index = index;
    beast.iSinSu_Cnt = countOf(one.iCount);
    if (isNew) BadgeManager_New::Reward_Suho(index, true);
    SetSinSuSuJibAttain();
  } else {
    if (!forms().contains(index)) return;
    const bool isNew = !GameMain::dicTransform_HoldData.contains(index);
    TransformData& form = GameMain::dicTransform_HoldData[index];
    form.iTransform_Index = index;
    form.iTransform_Cnt = countOf(one.iCount);
    if (isNew) BadgeManager_New::TransformList_Update(index, true);
  }
  companions::tellChange();
}
const net::Handler onAll(ReceiveSinsuList), onBeasts(ReceiveBeastList), onOne(ReceiveSinsu),
    onCollect(ReceiveSinsuCollect);

// --- traits
// Each word holds a stat and, above it, its value.
void takeTraits(int kind, int index, const Array<uint32_t, 4>& words) {
  OrderedMap<int, int> traits;
  for (const uint32_t word : words)
    if (const int stat = int(word & 0xFFFF); stat != 0 && !traits.contains(stat)) traits.add(stat, int(word >> 16));
  if (kind == ofBeasts) {
    if (SinSuData* beast = GameMain::dicSinSu_HoldData.find(index)) beast->dic_SinSungStat = traits;
  } else if (TransformData* form = GameMain::dicTransform_HoldData.find(index)) {
    form->dic_SinSungStat = traits;
  }
}

void ReceiveSinSungBuyeo(const SP_SinSung_Buyeo& roll) {
  const bool known = roll.iType == ofBeasts ? beasts().contains(roll.iSinsuIndex) : forms().contains(roll.iSinsuIndex);
  if (!known || failed(roll.iResult)) return;
  GameMain::SoundEffect("Sound_UI_Enchant", false, true);
  takeTraits(roll.iType, roll.iSinsuIndex, roll.dwSinsungInfo);
  SinsungSaveData& pending = GameMain::_SinsungSaveData;
  pending.iIndex = roll.iSinsuIndex;
  pending.SinsungType = roll.iType == ofBeasts ? enum_SinsungType::Sinsu : enum_SinsungType::Transform;
  std::copy(roll.dwSinsungInfo.begin(), roll.dwSinsungInfo.end(), pending.dwSinsungInfo.begin());
  companions::tellChange();
}
void ReceiveApplySinSungBuyeo(const SP_Apply_SinSung_Buyeo& answer) {
  if (failed(answer.iResult)) return;
  constexpr int taken = 1, givenUp = 3;  // the former ones are back
  GameMain::_SinsungSaveData = {.SinsungType = enum_SinsungType::None};
  if (answer.iConfirm == taken || answer.iConfirm == givenUp)
    takeTraits(answer.iType, answer.iSinsuIndex, answer.dwSinsungInfo);
  companions::tellChange();
}
const net::Reply onTraits(ReceiveSinSungBuyeo), onTaken(ReceiveApplySinSungBuyeo);
}  // namespace
