#include "features/relics/older/RelicRegistCon.h"

#include "core/Items.h"
#include "core/Player.h"
#include "engine/base/Lists.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Follow.h"
#include "engine/ui/ScrollView.h"
#include "startup/DataHolder.h"
#include "startup/definitions/MapInfo.h"
#include "ui/framework/InnerWindows.h"
#include "ui/framework/OlderWindows.h"

namespace {
const auto& groups() { return TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping; }
std::string nameOf(int group) {  // a map, or a tab of today's screen: not every group is one, so it is no error
  const auto map =
      loadRecord<MapInfo>(DataHolder::Instance().AssetBundle_MapInfo, fmt::format("MapInfo_{:04}", group));
  return map ? replaced(map->WorldMapName, tr("UI.TEXT.AREA"), "")
             : tr(fmt::format("UI.Relics.MainTab.{}.SubTab.{}", group / 10, group % 10));
}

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
  return std::any_of(all.begin(), all.end(), [](const relics::Relic* one) { return ::isNew(one->iRelic_Index); });
}
}  // namespace

bool RelicRegistCon::isNew() {
  return std::any_of(groups().begin(), groups().end(), [](const auto& group) { return anyNew(group.second); });
}
void RelicTabButton::ClickListItem() { above<RelicRegistCon>(*this).SelectTab(int(DataKey)); }
void RelicInnerTab::ClickListItem() { above<RelicRegistCon>(*this).SelectInnerTab(int(DataKey)); }

void RelicRegistCon::onBuilt() {
  TabButtonList.fill([this](RelicTabButton& row, int i) {
    const int group = groups_[size_t(i)];
    row.DataKey = group;
    row.ButtonText = named_ && group == group_ ? relics::relic(relic_)->strRelic_Name : nameOf(group);
    row.Badge.shown(anyNew(groups().at(group)));
  });
  InnerTabButtonList.fill([this](RelicInnerTab& row, int i) {
    const int relic = relics_[size_t(i)];
    row.DataKey = relic;
    row.ButtonText = relics::relic(relic)->strRelic_Name;
    row.Text_Progress = fmt::format("({}/{})", relics::restored(relic), relics::parts(relic).size());
    row.Badge.shown(::isNew(relic));
  });
  RelicContentsRectTr->picked = [this](int part) { SetSelectRelicParts(part); };
  LockObject->opened = [this] {
    TabUpdate();
    UpdateReleic();
  };
  RestoreResult->restored = [this] { UpdateReleic(); };
  follow(*this, relics::changed, [this] { refresh(); });
}
void RelicRegistCon::onEnabled() {
  group_ = -1;
  part_ = 0;
  named_ = false;
  hideAll(RestoreResult, RelicContentsRectTr, LockObject);
  InnerTabContainer.hide();
  Hint.show();
  TabButtonList.choose({});
  SetTabList();
  EffectCon->SetStat();
}
void RelicRegistCon::refresh() {
  SetTabList();
  InnerTabButtonList.refresh();
  UpdateReleic();
  EffectCon->refresh();
}

// --- groups, and the relics of the chosen one

void RelicRegistCon::SetTabList() {
  groups_ = groups().keys();
  TabButtonList.keep(groups_.size());
  TabButtonList.refresh();
  MainTabBadge.shown(isNew());
}
void RelicRegistCon::SelectTab(int group) {
  group_ = group;
  named_ = false;
  TabButtonList.choose(group);
  SetTabList();
  SetInnerTabList();
}
void RelicRegistCon::SetInnerTabList() {
  const auto* all = groups().find(group_);
  if (!all) return toast(tr("UI.RELIC.NULL_ERROR"));
  InnerTabContainer.show();
  relics_.clear();
  for (const relics::Relic* relic : *all) relics_.push_back(relic->iRelic_Index);
  InnerTabButtonList.count(relics_.size());
}
void RelicRegistCon::TabUpdate() {
  if (group_ >= 0) {
    SelectTab(group_);
    named_ = relics::relic(relic_);
    SetTabList();
  }
  InnerTabContainer.hide();
}

// --- a relic

bool RelicRegistCon::locked() const {
  const relics::Relic* its = relics::relic(relic_);
  return its && player::level() < its->iNeedLevel;
}
void RelicRegistCon::SelectInnerTab(int relic) {
  InnerTabContainer.hide();
  LockObject->hide();
  if (!relics::relic(relic)) return toast(tr("UI.RELIC.NULL_ERROR"));
  relic_ = relic;
  part_ = 0;
  named_ = true;
  InnerTabButtonList.choose(relic);
  RestoreResult->hide();
  Hint.hide();
  RelicContentsRectTr->show();
  UpdateReleic();
  LockObject->setActive(locked());
  SetSelectRelic(relic);
  locked() ? SetTabList() : SetOpenRelic(relic);
}
void RelicRegistCon::SetSelectRelic(int _RelicIndex) {
  Scroll.object().need<ScrollView>().setNormalizedPosition({0, 0.5f});
  EffectCon->SetRelic(_RelicIndex);
}
void RelicRegistCon::SetOpenRelic(int _RelicIndex) {
  addOnce(seen, _RelicIndex);
  relics::changed.tell();
}
void RelicRegistCon::UpdateReleic() {
  if (RelicContentsRectTr->activeSelf()) RelicContentsRectTr->UpdateRelic(relic_, part_);
}
void RelicRegistCon::onFrame() {  // he has grown meanwhile
  if (!LockObject->activeSelf() || LockObject->opens() || locked()) return;
  LockObject->SetOpen();
  SetOpenRelic(relic_);
}

// --- its parts

RelicIcon* RelicRegistCon::FindIcon(int part) const {
  for (const auto& slot : RelicContentsRectTr->RelicIcons)
    if (slot->activeSelf() && slot->RelicPartsID == part) return slot.get();
  return nullptr;
}
void RelicRegistCon::SetSelectRelicParts(int part) {
  RelicIcon* slot = FindIcon(part);
  if (!slot || locked()) return;
  const bool again = std::exchange(part_, part) == part;
  UpdateReleic();
  center(*slot);
  EffectCon->SetRelicParts(part);
  if (again && relics::grade(part) != 0) older::window<RelicOpenEffConfirm>().OpenResult(part, relics::grade(part));
}
void RelicRegistCon::center(const RelicIcon& slot) {
  constexpr float time = 0.2f;
  ScrollView& view = Scroll.object().need<ScrollView>();
  const float window = view.object().size().y, all = view.content().size().y;
  if (window < all) view.glideTo({0, all / 2 - slot.object().placement.position.y - window / 2}, time);
}
void RelicRegistCon::SetRestoreResult(int _RelicPartsIndex, RelicResult _Result) {
  RelicIcon* slot = RelicContentsRectTr->activeSelf() ? FindIcon(_RelicPartsIndex) : nullptr;
  if (slot) RestoreResult->SetResult(_RelicPartsIndex, _Result, slot->object());
}
