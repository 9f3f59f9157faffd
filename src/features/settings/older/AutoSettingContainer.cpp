#include "features/settings/older/AutoSettingContainer.h"

#include "core/Items.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"

void older::showPotion(Widget& picture, Widget& count, int item) {
  const auto* const row = TextDataHolder::GetTextData_ItemInfo().find(item);
  picture.sprite(row ? row->strItem_Sprite : "");
  count = row ? GameMain::GetInvenItemCount(item) : 0;
}

void AutoSettingContainer::onBuilt() {
  using Battle = QuickSetting_Option;
  using More = QuickSetting_Option2;
  using older::option;
  const OlderOption* const rows[] = {// in the layout's order
                                     &option(Battle::HP),
                                     &option(Battle::MP),
                                     &option(Battle::BUFF),
                                     &option(More::BUFF_USE_TARGET),
                                     &option(Battle::ITEMGAIN),
                                     &option(More::EQUIPITEMAUTOGET),
                                     &option(More::CONSUMITEMAUTOGET),
                                     &option(More::ETCITEMAUTOGET),
                                     &option(More::RECOVERYAUTOGET),
                                     &option(More::RELIC),
                                     &option(Battle::SAVINGMODE),
                                     &option(More::SAVINGMODECANCEL_BYPK),
                                     &option(Battle::MANNERMODE),
                                     &option(Battle::USEPAD),
                                     &option(Battle::PKMODE),
                                     &option(More::QUESTNPCFIRSTTARGET),
                                     &option(More::BROADCAST),
                                     &option(More::NORMAL_ATTACK)};
  for (size_t i = 0; i < ListItem_Setting.size(); ++i) ListItem_Setting[i].use(*rows[i]);
}
void AutoSettingContainer::ClickInnerTab(int tab) {
  if (tabs_.pick(tab) && tab == 0) SetPortionCnt();
}
void AutoSettingContainer::SetPortionCnt() {
  older::showPotion(Image_Portion_HP, Text_PortionCnt_Hp, GameMain::mainHpIndex);
  older::showPotion(Image_Portion_MP, Text_PortionCnt_Mp, GameMain::mainMpIndex);
}
