#include "features/clones/Control_Clone_Info.h"

#include "core/Clones.h"
#include "core/Items.h"
#include "core/ServerTime.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/clones/CloneMessages.h"
#include "features/clones/CloneTexts.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

namespace {
constexpr int places = 100;  // in the bag that all clones share
}

void Control_Clone_Info::onBuilt() {
  _PresetUI->chosen = [](int) {};  // it only shows the clone's
  _InfinitScroll.fill([](ListItem_CloneInvenItem& cell, int i) {
    const auto& items = GameMain::_Dic_CloneItemList;
    cell.SetListItem(size_t(i) < items.size() ? &std::next(items.begin(), i)->second : nullptr);
  });
}

const CloneInfo* Control_Clone_Info::clone() const { return GameMain::_Dic_CloneInfo.find(_iSlotIndex); }

void Control_Clone_Info::Open(int slot) {
  _iSlotIndex = slot;
  CloneInfoUpdate();
}

void Control_Clone_Info::CloneInfoUpdate() {
  const CloneInfo* clone = this->clone();
  if (!clone) return;
  showTime(*clone);
  const bool hunts = clone->eCloneSummonState == ENUM_CLONE_SUMMON_STATE_AUTO_HUNT;
  usable(_Button_Summon, !hunts);
  usable(_Button_Cancel, hunts);
  const CloneSetting* setting = GameMain::_Dic_CloneSetting.find(_iSlotIndex);
  _PresetUI->SetPreset(setting ? setting->i32PresetNumber - 1 : 0);
  for (int i = 0; i < 3; ++i) _PositionButton[size_t(i)].SetPosition(i, i == roleOf(setting));
  CloneNameSetting();
  showPotions();
  SetCloneInventory();
}

void Control_Clone_Info::CloneNameSetting() {
  if (clone()) _Text_CloneName = clone()->strCloneName;
}

void Control_Clone_Info::showTime(const CloneInfo& clone) {
  _Text_SummonCoolTime = tr(cools(clone) ? "UI.CLONE.SUMMON_COOL_TIME" : "UI.CLONE.REMAINING_TIME");
  countdown(_Text_SummonTime, nextChange(clone), {},
            [](uint32_t left) { return left == 0 ? tr("UI.CLONE.SUMMON_OK") : longClock(left); });
}

// Fights change them without a list.
void Control_Clone_Info::onFrame() {
  const CloneInfo* clone = this->clone();
  if (!clone) return;
  showGauge(_Text_HP, _Image_HP, healthOf(*clone));
  showGauge(_Text_MP, _Image_MP, {clone->i32CloneCurMP, clone->i32CloneMAXMP});
}

// It drinks the player's.
void Control_Clone_Info::showPotions() {
  const auto show = [](int index, Widget& icon, Widget& place, Widget& count) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(index);
    const int held = GameMain::GetInvenItemCount(index);
    icon.shown(row != nullptr);
    if (row) icon.sprite(row->strItem_Sprite);
    icon.color(held == 0 ? Color{1, 1, 1, 0.4f} : colors::white);
    place.shown(held != 0 || !row);
    count = grouped(held);
  };
  show(GameMain::mainHpIndex, _Image_HPPotion, _HPPotinEmpty, _Text_HPPotionCnt);
  show(GameMain::mainMpIndex, _Image_MPPotion, _MPPotinEmpty, _Text_MPPotionCnt);
}

// --- what they have gathered
void Control_Clone_Info::SetCloneInventory() {
  _InfinitScroll.count(places);
  SetCloneExpCoin();
}
void Control_Clone_Info::CloneInvenItemInsert() {
  _InfinitScroll.refresh();
  SetCloneExpCoin();
}
void Control_Clone_Info::SetCloneExpCoin() {
  _Text_InvenCnt = bagText();
  _Text_Exp = grouped(GameMain::_i32CloneGetExp);
  _Text_Coin = grouped(GameMain::_i32CloneGetCoin);
  _Button_All_Get.dimmed(!NetworkProcess::haveClonesGathered());  // a tap says so
}

// --- orders
void Control_Clone_Info::ClickSummonBtn() {
  const CloneInfo* clone = this->clone();
  if (!clone) return;
  if (cools(*clone) && GameMain::GetTImestampNowRealTime() < nextChange(*clone))
    return toast(tr("UI.CLONE.SUMMON_COOL_TIME_ERROR"));
  NetworkProcess::GetCloneSummonStatus(NetworkProcess::CloneOrder::Summon, _iSlotIndex);
}
void Control_Clone_Info::ClickCancelBtn() {
  if (clone()) NetworkProcess::GetCloneSummonStatus(NetworkProcess::CloneOrder::Recall, _iSlotIndex);
}
void Control_Clone_Info::ClickAllGetBtn() { NetworkProcess::GetCloneItems(); }
void Control_Clone_Info::ClickCheckInventory() { NetworkProcess::GetCloneInventoryInfo(); }
void Control_Clone_Info::ClickNameChange() {
  if (!clone()) return;
  askText(*this, tr("UI.CONFIRM.NOTICE"), tr("UI.CLONE.NICK_NAME_CHANGE"),
          [slot = _iSlotIndex](const std::string& name) { NetworkProcess::GetCloneName(slot, name); });
}
