#include "features/draws/Kinds.h"

#include "core/Beasts.h"
#include "core/Counts.h"
#include "core/Growth.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/TextColors.h"
#include "data/companions/TextData_EightStoneInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/badges/GrowthBadges.h"

namespace {
template <class Stats>
std::vector<class_SinSuEff> pairs(const Stats& stats, const Stats& values) {  // 0: no stat
  std::vector<class_SinSuEff> all;
  for (size_t i = 0; i < stats.size(); ++i)
    if (stats[i] != 0) all.push_back({stats[i], values[i]});
  return all;
}

// Copies in a map of what is held. The last one takes the record with it.
template <class Record>
void changeCopies(OrderedMap<int, Record>& held, int piece, int copies, int Record::*index, int Record::*count,
                  void (*isNew)(int piece)) {
  Record* its = held.find(piece);
  if (!its && copies < 1) return;
  if (!its) {
    Record made;
    made.*index = piece;
    made.*count = copies;
    held.add(piece, made);
    return isNew(piece);
  }
  its->*count = countOf(its->*count + copies);
  if (its->*count < 1) held.erase(piece);
}

const auto& beasts() { return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo; }
const auto& forms() { return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo; }
const auto& tablets() { return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each; }
const auto& stones() { return TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo; }
const auto& eightStones() { return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo; }

std::optional<Card> beast(int index) {
  const _TextData_SinSuInfo* row = beasts().find(index);
  if (!row) return {};
  return Card{row->strSinSu_Name, row->strSinSu_Icon, row->strSinSu_Icon,
              row->iSinSu_Class,  row->List_SinSuEff, row->iSinSu_Broadcast == 1};
}
std::string ownPortrait() {  // of the player without another body
  constexpr const char* jobs[] = {"", "Swordmans_", "Archer_", "Sorcerer_", "Monk_", "Doctor_"};
  const auto job = size_t(player::job());
  return fmt::format("Portrait_Trans1001_{}{}", job < std::size(jobs) ? jobs[job] : "",
                     player::isWoman() ? "woman" : "man");
}
std::optional<Card> form(int index) {
  const _TextData_TransformInfo* row = forms().find(index);
  if (!row) return {};
  if (index == ownBody) return Card{row->strTransform_Name, ownPortrait(), ownPortrait(), row->iTransform_Class, {}};
  return Card{row->strTransform_Name, row->strTransform_Icon, row->strTransform_Icon, row->iTransform_Class,
              row->List_TransformEff};
}
std::optional<Card> tablet(int index) {
  const _TextData_MapaeInfo* row = tablets().get(index);
  if (!row) return {};
  return Card{row->strMapae_Name, row->strMapae_Icon, row->strMapae_Icon, row->iMapae_Rank,
              pairs(row->iMapae_Stat, row->iMapae_StatValue)};
}
std::optional<Card> stone(int index) {
  const _TextData_ZodiacStoneInfo* row = stones().find(index);
  if (!row) return {};
  return Card{row->strZodiacName, row->strStoneImageName, row->strIconName, row->iGrade,
              pairs(row->iSetStatus, row->iSetStatus_Value)};
}
std::optional<Card> eightStone(int index) {
  const _TextData_EightStoneInfo* row = eightStones().find(index);
  if (!row) return {};
  return Card{row->strES_Name, row->strES_Icon, row->strES_Icon, row->iES_Grade, {}, row->iES_Broadcast == 1};
}
std::optional<Card> item(int index) {
  const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().find(index);
  if (!row) return {};
  return Card{row->GetName(false),      row->strItem_Sprite, row->strItem_Sprite, row->iItem_ItemRank, {},
              row->iItem_Broadcast == 1};
}
int itemsHeld(int index) { return GameMain::GetInvenItemCount(index); }

const CardKind kinds[] = {
    {.type = GachaType::SUHO,
     .redraw = 2,
     .asks = {"UI.SUHO.COMFIRM", "UI.SUHO.CANT.REDRAW.CONFIRM", "UI.SUHO.REDRAW.CONFIRM", "UI.SUHO.REDRAW.SAME.GRADE"},
     .sign = 1,
     .announced = 9,
     .pity = RewardType::Suho,
     .screen = enum_UICon::UICon_Suho,
     .card = beast,
     .all = [] { return beasts().keys(); },
     .held = [](int piece) { return GameMain::dicSinSu_HoldData.get(piece).iSinSu_Cnt; },
     .change =
         [](int piece, int copies) {
           changeCopies(GameMain::dicSinSu_HoldData, piece, copies, &SinSuData::iSinSu_Index, &SinSuData::iSinSu_Cnt,
                        [](int one) { BadgeManager_New::Reward_Suho(one, true); });
         },
     .redrawWaits = BadgeManager_New::Update_Suho_Redraw},
    {.type = GachaType::TRANSFORM,
     .redraw = 4,
     .asks = {"UI.Transform.Redraw.MSG.1", "UI.Transform.Redraw.MSG.2", "UI.Transform.Redraw.MSG.3",
              "UI.Transform.Redraw.MSG.4"},
     .sign = 2,
     .announced = 12,
     .pity = RewardType::Transform,
     .screen = enum_UICon::UICon_Transform,
     .frames = "Transform_Grade",
     .card = form,
     .all = [] { return forms().keys(); },
     .held = [](int piece) { return GameMain::dicTransform_HoldData.get(piece).iTransform_Cnt; },
     .change =
         [](int piece, int copies) {
           changeCopies(GameMain::dicTransform_HoldData, piece, copies, &TransformData::iTransform_Index,
                        &TransformData::iTransform_Cnt,
                        [](int one) { BadgeManager_New::TransformList_Update(one, true); });
         },
     .redrawWaits = BadgeManager_New::Update_Transform_Redraw},
    {.type = GachaType::MAPAE,
     .redraw = 1,
     .asks = {"을(를) 확정하시겠습니까?", "<color=#FF0000>(확정시 다른 마패로 교체가 불가합니다.)</color>",
              "마패를 변경하시겠습니까?", "(동일한 등급 내 다른 마패로 교체됩니다.)"},
     .announced = 15,
     .pity = RewardType::Mapae,
     .screen = enum_UICon::UICon_Mapae,
     .card = tablet,
     .all = [] { return tablets().keys(); },
     .held = [](int piece) { return GameMain::dicMapae_HoldData.get(piece).iMapae_Cnt; },
     .change =
         [](int piece, int copies) {
           changeCopies(GameMain::dicMapae_HoldData, piece, copies, &MapaeData::iMapae_Index, &MapaeData::iMapae_Cnt,
                        [](int) {});
         },
     .redrawWaits = BadgeManager_New::Update_Mapae_Redraw},
    {.type = GachaType::ZODIAC,
     .redraw = 3,
     .asks = {" 십이지패를 확정하시겠습니까?", "", "UI.EightStone.Redraw.MSG.3", "UI.EightStone.Redraw.MSG.4"},
     .announced = 16,
     .pity = RewardType::ZodiacStone,
     .screen = enum_UICon::UICon_ZodiacStone,
     .card = stone,
     .all = [] { return stones().keys(); },
     .held = [](int piece) { return GameMain::_dic_Zodiac_HoldData.get(piece).iZodiacCount; },
     .change =
         [](int piece, int copies) {
           changeCopies(GameMain::_dic_Zodiac_HoldData, piece, copies, &Zodiac_HoldInfo::iZodiacIndex,
                        &Zodiac_HoldInfo::iZodiacCount,
                        [](int one) { BadgeManager_New::ZodiacStone_Update(one, true); });
         },
     .redrawWaits =
         [](bool waits) {  // both screens of stones show them
           BadgeManager_New::Update_ZodiacStone_Redraw(waits);
           BadgeManager_New::Update_EightStorn_Redraw(waits);
         }},
    {.type = GachaType::EIGHTSTONE,
     .announced = 6,
     .pity = RewardType::ZodiacStone,
     .screen = enum_UICon::UICon_EightStone,
     .card = eightStone,
     .all = [] { return eightStones().keys(); },
     .held = [](int piece) { return GameMain::dicEightStone_HoldData.get(piece).iESCnt; },
     .change =
         [](int piece, int copies) {
           changeCopies(GameMain::dicEightStone_HoldData, piece, copies, &EightStoneData::iESID,
                        &EightStoneData::iESCnt, [](int one) { BadgeManager_New::EightStorn_Update(one, true); });
         }},
    {.type = GachaType::ITEM, .announced = 2, .card = item, .held = itemsHeld},
    {.type = GachaType::ALCHEMY, .announced = 2, .screen = enum_UICon::UICon_Alchemy, .card = item, .held = itemsHeld},
};
}  // namespace

const CardKind& cardKind(GachaType type) {
  for (const CardKind& kind : kinds)
    if (kind.type == type) return kind;
  static const CardKind none;
  return none;
}
const CardKind* redrawnAs(int number) {
  for (const CardKind& kind : kinds)
    if (number != 0 && kind.redraw == number) return &kind;
  return nullptr;
}

std::string colored(const Card& card) {
  return TextDataHolder::GetTextData_ItemInfo().GetItemHexColorCodes(card.grade) + card.name + "</color>";
}
