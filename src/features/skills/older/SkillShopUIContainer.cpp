#include "features/skills/older/SkillShopUIContainer.h"

#include "core/Items.h"
#include "core/Player.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/inventory/Counter.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

State<OrderedMap<int, SkillNeeds>> GameMain::skillNeeds = freshPerRun;

namespace {
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }
SkillNeeds needsOf(int skill) { return GameMain::skillNeeds.get(skill); }
std::string marked(bool met, const std::string& text) {
  return met ? text : UIManager::RichTextColor(enum_TextColor::Red, text);
}

// What he could learn at once comes first, what he has learnt last.
int order(int skill) {
  const SkillNeeds needs = needsOf(skill);
  if (GameMain::holdSkill.contains(skill)) return 2;
  return !needs.items.empty() && !GameMain::CheckInvenItem(needs.items.begin()->first);
}
}  // namespace

void SkillShopListItem::ClickListItem() {
  auto& shop = above<SkillShopUIContainer>(*this);
  shop.ScrollRect.chosen() == DataKey ? ClickInfo() : shop.choose(int(DataKey));
}
void SkillShopListItem::ClickInfo() {
  above<SkillShopUIContainer>(*this).SkillShopDetailUIContainer->DetailOpen(int(DataKey));
}
void SkillShopNeedItemListItem::Set(int item, int count) {
  const int held = GameMain::GetInvenItemCount(item);
  ItemIcon->SetItemIcon(item, 0, true);
  Text_NeedCnt = marked(held >= count, fmt::format("{} / {}", held, count));
}
void SkillNeedCon::TrainingClick() { above<SkillShopUIContainer>(*this).TrainingClick(); }
void SkillShopDetailUIContainer::DetailOpen(int keyIndex) {
  using enum enum_MugongDetail_Text;
  constexpr enum_MugongDetail_Text told[] = {Explain, Job, CoolTime, NeedMana, Effect};
  const auto& row = skills::mine(keyIndex);
  Text_Name = fmt::format("{} Lv{}", row.Skill_Name, row.iSkill_Level);
  for (size_t i = 0; i < std::size(told); ++i) Text_CurExplain[i].Set(keyIndex, row.iSkill_Level, told[i], 0);
  show();
}

void SkillShopUIContainer::onBuilt() {
  Text_Tab[0] = "사용 " + skills::word();
  Text_Tab[1] = "패시브";
  NeedContainer->Button_Training = "습득";
  older::stand(*SkillShopDetailUIContainer, {0.5f, 0}, {0, 24});
  ScrollRect_MySkill.fill([this](ListItem_Skill& row, int i) {
    const int skill = mine_[size_t(i)];
    const SkillData& held = GameMain::holdSkill.at(skill);
    row.show(skill, skills::withAdded(fmt::format(" Lv.{}", held.iSkillLevel), held.iSkillAddLevel));
  });
  ScrollRect.fill([this](SkillShopListItem& row, int i) {
    const int skill = offers_[size_t(i)];
    row.show(skill, "");
    row.cover(GameMain::holdSkill.contains(skill) ? "습득 완료" : "");
  });
  NeedItems.fill([this](SkillShopNeedItemListItem& row, int i) {
    const auto needs = needsOf(Selected_Index);
    row.Set(needs.items.keys().at(size_t(i)), needs.items.at(needs.items.keys().at(size_t(i))));
  });
}

void SkillShopUIContainer::Open(int npcIndex) {
  if (npcIndex != 0) NpcIndex = npcIndex;
  if (TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.contains(NpcIndex)) Open();
}
void SkillShopUIContainer::fill() {
  Text_Title = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.at(NpcIndex).strNPC_Role;
  counter::welcome(NpcIndex, PortraitCon);
  SkillShopDetailUIContainer->hide();
  SetSkillList(std::max(tabs_.picked(), 0));
}
void SkillShopUIContainer::Close() {
  if (activeSelf()) counter::sayGoodbye(NpcIndex);
  UICon::Close();
}

void SkillShopUIContainer::SetSkillList(int tab) {
  if (!tabs_.pick(tab)) return;
  mine_.clear(), offers_.clear();
  for (const auto& [skill, levels] : table().m_dicTextData_SKillInfo_New) {
    const auto* row = table().GetMyBasicSkillData(skill, true);
    if (!row || !skills::suits(*row) || (row->_SkillBaseType == SkillBaseType::Passive) != (tab == 1)) continue;
    offers_.push_back(skill);
    if (GameMain::holdSkill.contains(skill)) mine_.push_back(skill);
  }
  std::stable_sort(offers_.begin(), offers_.end(), [](int a, int b) { return order(a) < order(b); });
  ScrollRect_MySkill.count(mine_.size());
  ScrollRect.count(offers_.size());
  choose(0);
}
void SkillShopUIContainer::OnSkillsChanged(bool) {
  const int picked = Selected_Index;
  SetSkillList(tabs_.picked());
  choose(picked);
}

void SkillShopUIContainer::choose(int skill) {
  Selected_Index = skill;
  skill ? ScrollRect.choose(skill) : ScrollRect.choose({});
  const SkillNeeds needs = needsOf(skill);
  const auto* before = needs.skill ? table().GetBasicSkillData(needs.skill, -1) : nullptr;
  setOrHide(NeedContainer->Text_NeedSkill,
            before ? marked(GameMain::holdSkill.contains(needs.skill), before->Skill_Name) : "");
  NeedContainer->Text_NoNeed.shown(skill && !before && needs.items.empty());
  setOrHide(NeedContainer->Text_NeedCoin, skill ? marked(GameMain::money >= needs.coins, grouped(needs.coins)) : "");
  const std::string level = needs.level ? std::to_string(needs.level) : "-";
  setOrHide(NeedContainer->Text_NeedStat,
            skill ? marked(player::level() >= needs.level, tr("SYSTEM.NEED_LEVEL", {{"<LEVEL>", level}})) : "");
  NeedItems.count(needs.items.size());
  usable(NeedContainer->Button_Training, allMet());
}
bool SkillShopUIContainer::allMet() const {
  const SkillNeeds needs = needsOf(Selected_Index);
  const auto& learnt = GameMain::holdSkill;
  return Selected_Index && !learnt.contains(Selected_Index) && (!needs.skill || learnt.contains(needs.skill)) &&
         GameMain::money >= needs.coins && player::level() >= needs.level &&
         std::all_of(needs.items.begin(), needs.items.end(),
                     [](const auto& item) { return GameMain::GetInvenItemCount(item.first) >= item.second; });
}
void SkillShopUIContainer::TrainingClick() {
  if (!allMet()) return;
  const int skill = Selected_Index;
  ask(*this, skills::named(skills::mine(skill)) + "\n습득하시겠습니까?", [skill] { NetworkMain::SkillLearn(skill); });
}
