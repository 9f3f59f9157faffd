#include "features/status/UICon_Buff.h"

#include "core/AddedEffects.h"
#include "engine/scene/Follow.h"
#include "ui/Helpers.h"

SCREEN(UICon_Buff, UICon_Buff, Small, UIMiddle, 0)

namespace {
enum Tab { Buffs, AdditionalEffect, ShortenedPart, Debuffs };
}

std::vector<SharedBuff> UICon_Buff::ofTab(int tab) const {
  std::vector<SharedBuff> buffs;
  const auto add = [&](SharedBuff buff) {
    if (buff->bHasBuff()) buffs.push_back(std::move(buff));
  };
  if (tab == AdditionalEffect) return addedEffects();
  if (tab == Buffs) {
    add(PlayData::shared(PlayData::TransformInfo));
    add(PlayData::shared(PlayData::SinsuInfo));
  }
  const auto wanted = tab == Buffs ? enum_SmallBuffType::Buff : enum_SmallBuffType::PK_GwangSal_Debuff;
  if (tab == Buffs || tab == Debuffs)
    for (const SharedBuff& buff : PlayData::appliedBuffs())
      if (buff->BuffType() == wanted) add(buff);
  if (tab == Debuffs) add(PlayData::shared(PlayData::_VillainDebuff));
  return buffs;
}

void ListItem_Buff::SetListItem(const IBuff_Base& buff, bool selected) {
  object().control->look = selected ? "row.selected" : "row";
  Image_Icon.sprite(buff.GetSprite().name);
  Text_Name = buff.GetName();
  Text_Buff = buff.GetExplain();
  Text_Time = buff.bHasBuff() ? buff.GetText_Time() : "-";
}
void ListItem_Buff::ClickListItem() { above<UICon_Buff>(*this).Select(ListArr); }

void Buff_Explain::SetExplain(const std::string& name, const std::string& contents) {
  _Name = name;
  _Contents = contents;
  setActive(!contents.empty());
}

void BuffDetailUIContainer::DetailOpen(const IBuff_Base& buff) {
  show();
  tell(buff);
  readFromTop(*this);
}
void BuffDetailUIContainer::tell(const IBuff_Base& buff) {
  Text_Name = buff.GetNameAndLevel();
  _Icon.sprite(buff.GetSprite().name);
  _Effect->SetExplain(buff.bPassive() ? "" : "버프 효과", buff.Get_BuffEffect());
  _Time->SetExplain("지속 시간", buff.GetText_Time());
}
void BuffDetailUIContainer::Close() { above<UICon_Buff>(*this).Unselect(); }

void UICon_Buff::onBuilt() {
  List_Buff.fill(
      [this](ListItem_Buff& row, int i) { row.SetListItem(*buffs_[size_t(i)], buffs_[size_t(i)] == selected_); });
  follow(*this, PlayData::buffsChanged, [this] { list(); });
}
void UICon_Buff::onCreated() {
  callEvery("time", 1, 1, [this] { tick(); });
}

void UICon_Buff::Open() {
  UIManager::closeSideWindows(enum_UICon::UICon_Buff);
  UICon::Open();
}

void UICon_Buff::ClickMainTab(int tab) {
  BuffUITab = tab;
  for (int i = 0; i < 4; ++i) {
    UIManager::SetTextColor(i == tab ? enum_TextColor::Yellow : enum_TextColor::Gray, Text_MainTab[size_t(i)]);
    Image_SelectedMainTab[size_t(i)].shown(i == tab);
  }
  Unselect();
  list();
}

void UICon_Buff::list() {
  buffs_ = ofTab(BuffUITab);
  for (const SharedBuff& buff : buffs_)  // some are made anew, and the player still reads of one
    if (selected_ && buff->i32Index() == selected_->i32Index() && buff->GetName() == selected_->GetName())
      selected_ = buff;
  List_Buff.keep(buffs_.size());
  __Obj_NoneList.shown(buffs_.empty());
}

void UICon_Buff::Select(int row) {
  const SharedBuff buff = buffs_.at(size_t(row));
  if (!buff->bHasBuff()) return;
  selected_ = buff;
  List_Buff.refresh();
  Detail->DetailOpen(*buff);
}
void UICon_Buff::Unselect() {
  selected_ = nullptr;
  List_Buff.refresh();
  Detail->hide();
}

void UICon_Buff::tick() {
  if (!activeSelf()) return;
  List_Buff.refresh();
  if (!selected_) return;
  if (selected_->bHasBuff())
    Detail->tell(*selected_);
  else
    Unselect();
}
