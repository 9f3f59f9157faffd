#include "features/relics/older/RelicUIContainer.h"

#include "core/Items.h"
#include "core/Player.h"
#include "core/Wallet.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"
#include "ui/framework/OlderWindows.h"

namespace {
const auto& groups() { return TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping; }

State<std::vector<int>> seen = fresh;  // relics that the player has looked at
// He has something that restores it, and hasn't begun.
bool isNew(int relic) {
  if (relics::restored(relic) > 0 || holds(seen, relic)) return false;
  for (const auto* part : relics::parts(relic))
    for (const RelicMaterialData& material : part->List_RelicMaterial)
      if (material.iMaterialIndex != 0 && GameMain::CheckInvenItem(material.iMaterialIndex)) return true;
  return false;
}
bool anyNew(const std::vector<const relics::Relic*>& all) {
  return std::any_of(all.begin(), all.end(), [](const relics::Relic* one) { return isNew(one->iRelic_Index); });
}
}  // namespace

void RelicTabButton::onBuilt() { Badge = older::badge(object()); }
void RelicTabButton::ClickListItem() { above<RelicRegistCon>(*this).SelectTab(int(DataKey)); }
void RelicInnerTab::ClickListItem() { above<RelicRegistCon>(*this).SelectInnerTab(int(DataKey)); }

// --- the relics

void RelicRegistCon::onBuilt() {
  TabButtonList.fill([this](RelicTabButton& row, int i) {
    const int group = groups_[size_t(i)];
    row.DataKey = group;
    row.Text_Name = tr(fmt::format("UI.Relics.MainTab.{}.SubTab.{}", group / 10, group % 10));
    row.Badge->setActive(anyNew(groups().at(group)));
  });
  InnerTabButtonList.fill([this](RelicInnerTab& row, int i) {
    const int relic = relics_[size_t(i)];
    row.DataKey = relic;
    row.Text_Name = fmt::format("{} ({}/{})", relics::relic(relic)->strRelic_Name, relics::restored(relic),
                                relics::parts(relic).size());
    row.Badge->setActive(isNew(relic));
  });
  LockObject->object().setParent(&Detail->object());
  LockObject->object().stretch();
  Detail->picked = [this](int part) { SetSelectRelicParts(part); };
  LockObject->opened = [this] { TabUpdate(); };
  RestoreResult->restored = [this] { UpdateReleic(); };
}
void RelicRegistCon::onEnabled() {
  listening_ = relics::changed.add([this] { TabUpdate(); });
  groups_ = groups().keys();
  relics_.clear();
  relic_ = part_ = 0;
  TabButtonList.count(groups_.size());
  TabButtonList.choose({});
  InnerTabButtonList.count(0);
  Detail->hide();
  LockObject->hide();
  RestoreResult->hide();
  SetStat();
}
void RelicRegistCon::onDisabled() { relics::changed.stop(listening_); }

void RelicRegistCon::SetStat() {
  part_ = 0;
  EffectCon->hide();
  StatCon->show();
  StatCon->SetAllEff();
  const auto& all = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo;
  const auto whole = std::count_if(all.begin(), all.end(), [](const auto& relic) {
    const size_t parts = relics::parts(relic.first).size();
    return parts > 0 && relics::restored(relic.first) == int(parts);
  });
  const double part = all.size() > 0 ? double(whole) / double(all.size()) : 0;
  StatCon->Text_CollectionTitle = fmt::format("{} / {} ({:.2f}%)", whole, all.size(), part * 100);
}
void RelicRegistCon::SelectTab(int group) {
  const auto* all = groups().find(group);
  if (!all) return toast(tr("UI.RELIC.NULL_ERROR"));
  TabButtonList.choose(group);
  relics_.clear();
  for (const relics::Relic* relic : *all) relics_.push_back(relic->iRelic_Index);
  InnerTabButtonList.count(relics_.size());
}
void RelicRegistCon::SelectInnerTab(int relic) {
  if (!relics::relic(relic)) return toast(tr("UI.RELIC.NULL_ERROR"));
  relic_ = relic;
  part_ = 0;
  InnerTabButtonList.choose(relic);
  Detail->show();
  RestoreResult->hide();
  LockObject->setActive(locked());
  UpdateReleic();
  StatCon->hide();
  EffectCon->show();
  EffectCon->SetRelic(relic);
  if (!holds(seen, relic)) seen.push_back(relic);
  relics::changed.tell();
}
bool RelicRegistCon::locked() const {
  const relics::Relic* its = relics::relic(relic_);
  return its && player::level() < its->iNeedLevel;
}
void RelicRegistCon::SetRestoreResult(int part, RelicResult result) {
  for (const auto& slot : Detail->RelicIcons)
    if (slot->activeSelf() && slot->RelicPartsID == part) {
      RestoreResult->object().setParent(&slot->object());
      RestoreResult->object().stretch();
      return RestoreResult->SetResult(part, result);
    }
}
void RelicRegistCon::SetSelectRelicParts(int part) {
  if (locked()) return;
  part_ = part;
  UpdateReleic();
  StatCon->hide();
  EffectCon->show();
  EffectCon->SetRelicParts(part);
}
void RelicRegistCon::UpdateReleic() {
  if (relic_ != 0) Detail->UpdateRelic(relic_, part_);
}
void RelicRegistCon::TabUpdate() {
  TabButtonList.refresh();
  InnerTabButtonList.refresh();
  UpdateReleic();
  if (part_ != 0) EffectCon->SetRelicParts(part_);
}

// --- the screen

void RelicRuleInfo::InfoTab(int tab) {
  constexpr const char* rules[] = {"Relic_Explain", "RelicItem_Explain"};
  if (tab >= 0 && tab < int(std::size(rules)))
    Text_Info = brokenLines(TextDataHolder::GetTextData_Define().text(rules[tab]));
}

void RelicUIContainer::onEnabled() {
  listening_ = relics::changed.add([this] { draw(); });
}
void RelicUIContainer::onDisabled() {
  relics::changed.stop(listening_);
  if (auto* const rules = older::shown<RelicRuleInfo>()) rules->Close();
}
void RelicUIContainer::fill() {
  Text_MainTab[Regist] = "복원";
  Text_MainTab[Oblation] = "공양";
  ClickMainTab(Regist);
}
void RelicUIContainer::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  RegistCon->setActive(tab == Regist);
  OblationCon->hide();
  if (tab == Oblation) OblationCon->Open();
  draw();
}
void RelicUIContainer::RuleInfoButtonClick() { older::window<RelicRuleInfo>().Open(); }
void RelicUIContainer::draw() {
  Text_RelicEnergy = grouped(GameMain::relicEnergy);
  Image_Badge_RelicOblationTab.shown(!relics::newTributes.empty());
  const auto& all = groups();
  Image_Badge_RelicRegistTab.shown(
      std::any_of(all.begin(), all.end(), [](const auto& group) { return anyNew(group.second); }));
  if (OblationCon->activeSelf()) OblationCon->draw();
}
