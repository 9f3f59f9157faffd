#include "features/books/older/DogamUIContainer.h"

#include "core/Collections.h"
#include "core/Items.h"
#include "core/Jobs.h"
#include "core/Player.h"
#include "data/books/TextData_DogamInfo_Reward.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/ui/Taps.h"
#include "features/books/Books.h"
#include "features/books/older/NpcBookUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Collections.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
const auto& rewards() { return TextDataHolder::GetTextData_DogamInfo_Reward().m_dicTextData_DogamInfo_Reward; }
bool isRegistered(int entry) { return holds(GameMain::ListDogamAttain, entry); }

// The copy that he misses least.
const ItemLiveData_New* CheckRegistItem(int item) {
  const ItemLiveData_New* found = nullptr;
  for (const auto& [unique, held] : GameMain::inventoryItems_New)
    if (held.index == item && UICon_MiniInven::booksTake(held) && (!found || held.reinforcement < found->reinforcement))
      found = &held;
  return found;
}

void changed() {
  if (auto* const book = older::shown<DogamUIContainer>()) book->UpdateDogamInfo();
}
const net::After onRegistered(+[](const SP_DogamRegist&) { changed(); });
const net::After onAllRegistered(+[](const SP_DOGAM_REGIST_BULK&) { changed(); });
const net::After onList(+[](const SP_Dogam_List&) { changed(); });
}  // namespace

// --- its cells

void ListItem_Dogam::show(int entry, int item) {
  DataKey = entry;
  const bool registered = isRegistered(entry);
  ItemIcon->SetItemIcon(item, 0, true);
  object().need<Control>().look = registered ? "choice.on" : "well";
  Image_InActive.shown(!registered);
  Image_Badge_Dogam.shown(holds(GameMain::ListDogamRegisterable, entry));
}
void ListItem_Dogam::ClickListItem() {
  auto& book = above<DogamUIContainer>(*this);
  book.pick(book.ListItem_Dogam.chosen() == DataKey ? 0 : int(DataKey));  // another tap leaves it
  Taps::comesUp(object());
}

void ListItem_Dogam_Reward::show(int item, int count, int needed) {
  ItemIcon->SetItemIcon(item, 0, true);
  Text_RewardCnt = count;
  Text_AchiveCnt = needed;
  Image_InActive.shown(int(GameMain::ListDogamAttain.size()) < needed);
}

// --- its tabs

void DogamUIContainer::onBuilt() {
  DogamDetailCon->regist = [this](int item) { regist(item); };
  ListItem_Dogam.fill([this](::ListItem_Dogam& cell, int i) {
    const int entry = listed_[size_t(i)];
    cell.show(entry, entries_.at(entry).iDogam_ItemID);
  });
  ScrollRect_AchiveReward.fill([this](ListItem_Dogam_Reward& cell, int i) {
    const auto& row = rewards().at(rewards_[size_t(i)]);
    const size_t job = player::jobColumn();
    cell.show(row.list_Dogam_RewardItem.at(job), row.list_Dogam_RewardCnt.at(job), row.list_Dogam_Achive.at(job));
  });
}
void DogamUIContainer::ClickDogamTab() {
  EquipContainer.show();
  SuJibContainer->hide();
  Checkmark_Equip.show();
  Checkmark_SuJib.hide();
  showAchive(false);
  older::readBook();
  entries_ = older::bookEntries();
  ClickTab(0);
  UpdateDogamInfo();
}
void DogamUIContainer::ClickSuJibTab() {
  EquipContainer.hide();
  Checkmark_Equip.hide();
  Checkmark_SuJib.show();
  SuJibContainer->SuJibOpen();
}
void DogamUIContainer::ClickNpcBook() { older::window<NpcBookUIContainer>().Open(); }
void DogamUIContainer::ClickTab(int kind) {
  iCurTab = kind;
  for (int i = 0; i < older::bookKinds; ++i) Image_TabActive[size_t(i)].shown(i == kind);
  SetDogamList(true);
}

// --- what it shows

void DogamUIContainer::SetDogamList(bool bInit) {
  listed_.clear();
  for (const auto& [index, entry] : entries_)
    if (entry.iDogam_Kind == iCurTab && GameMain::CheckJobBit(entry.iDogam_Job)) listed_.push_back(index);
  if (!bInit) return ListItem_Dogam.keep(listed_.size());
  ListItem_Dogam.count(listed_.size());
  pick(0);
}
void DogamUIContainer::UpdateDogamInfo() {
  if (entries_.empty()) return;
  older::readBook();
  SetDogamList(false);

  OrderedMap<int, int> dic_DogamEff;
  std::string effects;
  for (const int index : GameMain::ListDogamAttain)
    if (const auto* const entry = entries_.find(index)) dic_DogamEff[entry->iDogam_Effect] += entry->iDogam_EffectVar;
  for (const auto& [effect, sum] : dic_DogamEff) effects += older::effectText(effect, sum) + "\n";
  Text_DogamEff = effects;
  Obj_NoneEffect.shown(effects.empty());

  int attained = 0, all = 0;  // of what his job wears
  for (const auto& [index, entry] : entries_) {
    if (!GameMain::CheckJobBit(entry.iDogam_Job)) continue;
    ++all;
    attained += isRegistered(index);
  }
  Text_Achive = fmt::format("{} / {}", attained, all);
  Image_AchiveBar.fill(all ? float(attained) / float(all) : 0);
  rewards_.clear();
  for (const auto& [index, row] : rewards())
    if (const size_t job = player::jobColumn(); job < row.list_Dogam_Achive.size() && row.list_Dogam_Achive[job] != 0)
      rewards_.push_back(index);
  ScrollRect_AchiveReward.keep(rewards_.size());
  Button_Achive.shown(!rewards_.empty());

  for (Widget& badge : Image_Badge_DogamTab) badge.hide();
  for (const int index : GameMain::ListDogamRegisterable)
    if (const auto* const entry = entries_.find(index); entry && entry->iDogam_Kind < older::bookKinds)
      Image_Badge_DogamTab[size_t(entry->iDogam_Kind)].show();
  usable(Button_AllRegist, !GameMain::ListDogamRegisterable.empty());
  if (iClickDID != 0) fillDetail();
}
void DogamUIContainer::OnBadges() {
  UpdateDogamInfo();
  if (SuJibContainer->activeSelf()) SuJibContainer->SetSuJibList(false);
}
void DogamUIContainer::ClickAchive() {
  showAchive(!DogamAchiveCon.shown());
  Taps::comesUp(Button_Achive.object());  // a second tap would undo it
}
void DogamUIContainer::showAchive(bool on) {
  const float below = on ? 220 : 15;  // the entries make room
  DogamAchiveCon.shown(on);
  Placement& grid = ListItem_Dogam->object().placement;
  grid.position.y = below / 2;
  grid.size.y = -below;
  ListItem_Dogam.refresh();
  if (on)
    ScrollRect_AchiveReward->Go_ScrollView_Align_For_WantDataCount(
        int(float(rewards_.size()) * Image_AchiveBar.fill()));
}

// --- an entry

void DogamUIContainer::pick(int entry) {
  iClickDID = entry;
  ListItem_Dogam.choose(entry == 0 ? std::nullopt : std::optional<int64_t>(entry));
  DogamEffectCon.shown(entry == 0);
  entry == 0 ? DogamDetailCon->object().hide() : fillDetail();
}
void DogamUIContainer::fillDetail() {
  const _TextData_DogamInfo& entry = entries_.at(iClickDID);
  DogamDetailCon->show(entry.iDogam_ItemID, 0,
                       "[등록시 수집 효과]\n" + older::effectText(entry.iDogam_Effect, entry.iDogam_EffectVar),
                       !isRegistered(iClickDID) && CheckRegistItem(entry.iDogam_ItemID));
}
void DogamUIContainer::regist(int index) {
  const ItemLiveData_New* const item = CheckRegistItem(index);
  if (!item) return;
  const auto send = [entry = iClickDID, unique = item->unique] {
    if (GameMain::inventoryItems_New.contains(unique)) NetworkMain::DogamRegist(0, entry, uint32_t(unique));
  };
  item->reinforcement > 0 ? ask(*this, tr("UI.ITEM.REINFORCE.STATE.CONFIRM"), send) : send();
}
void DogamUIContainer::ClickAllRegist() {
  const auto& entries = GameMain::ListDogamRegisterable;
  if (entries.empty()) return;
  const bool reinforced = std::any_of(entries.begin(), entries.end(), [this](int entry) {
    const ItemLiveData_New* const item = CheckRegistItem(entries_.at(entry).iDogam_ItemID);
    return item && item->reinforcement > 0;
  });
  ask(*this,
      Question{.text = "등록 가능한 모든 아이템을\n도감에 등록하시겠습니까?\n\n도감 등록시 해당 아이템들은\n모두 "
                       "사라지며 복구할 수 없습니다.",
               .more = reinforced ? tr("UI.ITEM.REINFORCE.STATE.CONFIRM") : ""},
      [] { NetworkMain::DogamRegist(1, 0, 0); });
}
