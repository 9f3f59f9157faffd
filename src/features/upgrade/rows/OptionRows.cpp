#include "features/upgrade/rows/OptionRows.h"

#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Layouts.h"

namespace {
std::pair<std::string, std::string> wordsOf(const ui::UniqueOption& option) {
  return TextDataHolder::GetTextData_ItemInfo().statAndValue(option.stat, option.value);
}
}  // namespace

void ListItem_OptionSave::SetOption(const ui::UniqueOption& option) {
  object().show();
  _OptionChangeEff.hide();
  const auto [name, value] = wordsOf(option);
  _Text_Option = option ? name + " " + value : tr("UI.OPTION_TRADE.NONE_OPTION");
}
void ListItem_OptionSave::Check_On_Off(bool bOnOff) {
  _ChekcCon.show();
  _Image_Lock.shown(bOnOff);
  _Image_UnLock.shown(!bOnOff);
}

void ListItem_Trade::Setting(const ui::UniqueOption& option, bool isNew) {
  object().setActive(bool(option));
  ui::shineBehind(object(), option.effect);
  if (!option) return;
  const auto [name, value] = wordsOf(option);
  iTransIndex = option.number;
  Text_Stat = name;
  Text_StatValue = value;
  Text_Stat.textColor(ui::colorOfOption(option.effect).value_or(colors::white));
  UIManager::SetTextColor(enum_TextColor::Yellow, Text_StatValue);
  _NewStatCon.shown(isNew);
  _Obj_LockCon.show();
}
void ListItem_Trade::showEmpty() {
  object().show();
  Text_Stat = tr("UI.OPTION_TRADE.NONE_OPTION");
  Text_StatValue = "";
  UIManager::SetTextColor(enum_TextColor::Gray, Text_Stat);
  for (Widget* part : {&_NewStatCon, &_Obj_LockCon}) part->hide();
}
void ListItem_Trade::Check_On_Off(bool bOnOff) {
  isLock = bOnOff;
  _Image_Lock.shown(bOnOff);
  _Image_UnLock.shown(!bOnOff);
}
void ListItem_Trade::ClickListItem() { carryOut(fmt::format("OptionSave:{}", ListArr), *object().control); }
