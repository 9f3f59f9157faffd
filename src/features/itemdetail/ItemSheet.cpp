// What stands in an item's sheet, and in the one of its set.
#include <cmath>

#include "core/Items.h"
#include "core/Jobs.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "core/TextColors.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "features/itemdetail/ItemDetailCon_Base.h"
#include "ui/Helpers.h"
#include "ui/items/ItemTexts.h"

namespace {
using Type = ItemDetailType;

// A line of the sheet: without a value it doesn't show.
void tell(Widget& caption, const char* key, Widget& value, const std::string& text) {
  caption = tr(key);
  caption.shown(!text.empty());
  setOrHide(value, text);
}
std::string whenAbove(int least, const std::string& text) { return least > 0 ? text : ""; }
std::string levelText(int level) {
  const bool reached = !player::isHere() || player::level() >= level;
  return whenAbove(level, UIManager::RichTextColor(reached ? enum_TextColor::White : enum_TextColor::CanNotUseItem,
                                                   std::to_string(level)));
}
bool isConcealed(const _TextData_ItemInfo_New& row) {
  constexpr Type kinds[] = {Type::Transform_Confirmation, Type::Suho_Confirmation, Type::Eightstone_Confirmation,
                            Type::SummonBox};
  return std::find(std::begin(kinds), std::end(kinds), Type(row.iItem_DetailType)) != std::end(kinds);
}

// The time that an item of the player's still lasts.
std::string lastsText(uint32_t seconds) {
  constexpr uint32_t day = 86'400, hour = 3600, minute = 60;
  const std::string clock =
      fmt::format("{:02}:{:02}:{:02}", seconds % day / hour, seconds % hour / minute, seconds % minute);
  return seconds < day ? clock : std::to_string(seconds / day) + tr("UI.Training.Enter.Day") + " " + clock;
}

const char *reachedColor = "#FFE872", *missingColor = "#787878";
Color setColor(bool reached) { return UIManager::GetColorByHexadecimal(reached ? reachedColor : missingColor); }
}  // namespace

void ItemDetailCon_ItemInfoCon::SetText(const ItemIcon_New& itemIcon) {
  const _TextData_ItemInfo_New& row = *itemIcon.itemInfo;
  const ItemLiveData_New* item = itemIcon.LiveData ? &*itemIcon.LiveData : nullptr;
  const bool equips = row.iItem_EquipType == int(enum_Item_EquipType::Equip);
  tellEffects(row, item, equips ? itemIcon.UpOrCnt : 0);
  tell(Text_Explain, "UI.Tap.BuffList.Explain", Text_Explain_Value, items().GetItemExplian(row.iItem_Index));
  tellWhoCanUse(row);
  tell(Text_Durability, "UI.ITEM.DETAIL.DATA.7", Text_Durability_Value,
       whenAbove(row._i32Durability, std::to_string(item ? int(item->durability) : row._i32Durability)));
  tellWorth(row, item ? item->qtx : itemIcon.UpOrCnt, item != nullptr);

  const bool expires = item && row.iItem_UsageTime != 0 && row.iItem_UsageType != 0;
  Text_RemainTime.shown(expires);
  Text_RemainTime_Value.shown(expires);
  if (expires)
    countdown(Text_RemainTime_Value, item->_ItemInfo_New.endTimeStamp, {}, lastsText);
  else
    stopCountdown(Text_RemainTime_Value);
}

void ItemDetailCon_ItemInfoCon::tellEffects(const _TextData_ItemInfo_New& row, const ItemLiveData_New* item,
                                            int reinforcement) {
  const auto kind = enum_Item_EquipType(row.iItem_EquipType);
  const bool equips = kind == enum_Item_EquipType::Equip;
  std::vector<ui::ItemEffect> effects;
  if ((equips || kind == enum_Item_EquipType::Consumable) && !isConcealed(row))
    effects = equips && item ? ui::itemEffects(*item) : ui::itemEffects(row, reinforcement);
  std::vector<std::string> stats, values;
  for (const auto& [stat, value] : effects) {
    stats.push_back(replaced(stat, " +", ""));  // the value has a column of its own
    values.push_back(value);
  }
  tell(Text_Effect, "UI.Tap.BuffList.Effect", Text_Effect_Value, fmt::format("{}", fmt::join(values, "\n")));
  Text_Effect_Name = fmt::format("{}", fmt::join(stats, "\n"));
  tell(Text_UniqueEffect, "UI.Item.Detail.Native.Effect", Text_UniqueEffect_Value,
       item && equips ? ui::uniqueEffects(*item) : "");
  tell(Text_Effect_CashItem, "UI.ITEM.DETAIL.DATA.17", Text_Effect_CashItemValue,
       equips ? ui::addedEffects(row, item ? item->reinforcement : 0) : "");
}

void ItemDetailCon_ItemInfoCon::tellWhoCanUse(const _TextData_ItemInfo_New& row) {
  const auto kind = enum_Item_EquipType(row.iItem_EquipType);
  const bool uses = kind == enum_Item_EquipType::Consumable, fits = GameMain::CheckJobBit_New(row.iItem_Job);
  const std::string jobs = items().GetItem_Job(row.iItem_Index);
  tell(Text_DetailType, "UI.Storage.Type", Text_DetailType_Value, items().GetString_DetailType(row.iItem_DetailType));
  tell(Text_Job, "UI.ITEM.DETAIL.DATA.1", Text_Job_Value,
       !jobs.empty() && (uses || kind == enum_Item_EquipType::Equip)
           ? UIManager::RichTextColor(fits ? enum_TextColor::White : enum_TextColor::CanNotUseItem, jobs)
           : "");
  tell(Text_NeedLevel_Using, "UI.ITEM.DETAIL.DATA.16", Text_NeedLevel_Using_Value, levelText(row.iItem_UseLimitLevel));
  const bool potion =
      Type(row.iItem_DetailType) == Type::HEALTHPOTION || Type(row.iItem_DetailType) == Type::MANAPOTION;
  tell(Text_NeedLevel_Regist, "UI.ITEM.DETAIL.DATA.11", Text_NeedLevel_Regist_Value,
       potion ? levelText(row.iItem_RegistLimitLevel) : "");
  tell(Text_CoolTime, "UI.ITEM.DETAIL.DATA.8", Text_CoolTime_Value,
       uses ? fmt::format("{}초", float(row.iItem_ReuseTime) / 1000) : "");
}

void ItemDetailCon_ItemInfoCon::tellWorth(const _TextData_ItemInfo_New& row, int count, bool owned) {
  const bool equips = row.iItem_EquipType == int(enum_Item_EquipType::Equip);
  const int64_t weight = row.iItem_Weight, together = equips ? weight : weight * count;
  tell(Text_QTX, "UI.Item.Detail.Accept", Text_QTX_Value, std::to_string(equips && !owned ? 1 : count));
  tell(Text_Weight, "UI.Item.Detail.Weight", Text_Weight_Value,
       whenAbove(row.iItem_Weight, count > 0 ? fmt::format("{} ({})", weight, together) : std::to_string(weight)));
  tell(Text_Price, "UI.ITEM.DETAIL.DATA.9", Text_Price_Value, std::to_string(row.iItem_SellingPrice));
  tell(Text_GainType, "UI.Item.Detail.Acquire.Way", Text_GainType_Value, items().GetItem_GetType(row.iItem_Index));
}

void ItemDetailCon_SetInfo::Set(const _TextData_ItemInfo_New& item) {
  const TextData_SetItemInfo_New& sets = TextDataHolder::GetTextData_SetItemInfo_New();
  const auto* set = sets.m_dicTextData_SetItemInfo_New_New.find(item.iItem_SetInfoID);
  NoneSet.shown(!set);
  SetContent.shown(set);
  if (!set) return;

  int worn = 0;
  for (size_t i = 0; i < Text_SetItemList_Name.size(); ++i) {
    const auto* piece = i < set->List_SetItem.size() ? items().find(set->List_SetItem[i]) : nullptr;
    Widget &name = Text_SetItemList_Name[i], &place = Text_SetItemList_EquipPos[i];
    name.object().parent()->setActive(piece);
    if (!piece) continue;
    const bool wears = GameMain::CheckEquipItemCurPreset(piece->iItem_Index);
    worn += wears;
    name = piece->GetName(false);
    place = "(" + items().GetString_DetailType(piece->iItem_DetailType) + ")";
    for (Widget* text : {&name, &place}) text->textColor(setColor(wears));
  }
  Text_SetName = fmt::format("{}   {} / {}", set->strSetItem_Name, worn, set->List_SetItem.size());
  Text_SetName.textColor(setColor(worn > 0));

  const int counted = sets.GetCurEquipItemSetNum().get(set->iSetItem_Index);
  size_t next = 0;
  for (const auto& [step, stat] : set->dicSetItem_Stats) {
    if (stat.Key == 0 || stat.Value == 0 || next == SetInfos.size()) continue;
    SetInfo& line = SetInfos[next++];
    const StatFuntion::Item_GetStr_Diff effect(stat.Key, stat.Value);
    line.object().show();
    line.Text_SetArr = fmt::format("[{}]{}", step + 1, tr("UI.SETINFO.SET.EFFECT"));
    line.Text_SetEffect = effect.GetKey_Str() + " " + effect.GetValue_Str() + (effect.IsNeedPerkey() ? "%" : "");
    line.Text_SetEffect.textColor(setColor(counted > step));
  }
  while (next < SetInfos.size()) SetInfos[next++].object().hide();
}
