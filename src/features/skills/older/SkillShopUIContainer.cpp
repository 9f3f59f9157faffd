#include "features/skills/older/SkillShopUIContainer.h"

#include "core/Icons.h"
#include "core/Items.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/inventory/Counter.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/older/OlderSkillTexts.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"
#include "ui/lists/Bring.h"
#include "ui/services/SimpleNamingCon.h"
#include "world/sound/SoundService.h"

namespace {
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }

// The first thing that a trainer wants for it.
bool holdsItsItem(int skill) {
  const auto items = older::needsOf(skill).items;
  return !items.empty() && GameMain::CheckInvenItem(items.begin()->first);
}
// What he could learn at once comes first, what he has learnt last.
int order(int skill) {
  if (GameMain::holdSkill.contains(skill)) return 2;
  return !older::needsOf(skill).items.empty() && !holdsItsItem(skill);
}
}  // namespace

void SkillShopListItem::show(int skill) {
  const auto& row = skills::mine(skill);
  const bool learnt = GameMain::holdSkill.contains(skill);
  DataKey = skill;
  Image_Icon.sprite(UIManager::GetSprite(row.Skill_Icon, AtlasType::BundleSkill).name);
  Text_Name = row.Skill_Name;
  Image_Already.shown(learnt);
  Text_ItemHold.shown(!learnt && holdsItsItem(skill));
}
void SkillShopListItem::ClickListItem() { above<SkillShopUIContainer>(*this).ShopSelected(int(DataKey)); }
void SkillShopListItem::ClickInfo() {
  above<SkillShopUIContainer>(*this).SkillShopDetailUIContainer->DetailOpen(int(DataKey));
}
void MySkillListItem::ClickListItem() {
  if (SimpleNamingCon* const tags = SimpleNamingCon::get())
    tags->ClickPicture(skills::mine(int(DataKey)).Skill_Name, object());
}

void SkillShopDetailUIContainer::DetailOpen(int keyIndex) {
  if (!table().GetBasicSkillData(keyIndex, -1)) return Log::log("ItemDetailOpen Error : 없는 스킬을 열었다?..");
  const auto& row = skills::mine(keyIndex);
  const bool known = row.iSkill_Level <= table().GetMaxLevel(keyIndex);
  Text_Name = fmt::format("{} Lv{}", row.Skill_Name, row.iSkill_Level);
  Text_TopExplain = older::indented(older::introduced(row) + (known ? older::costsOf(row, true) + older::effectOf(row)
                                                                    : tr("SYSTEM.SKILL_MAX_LEVEL")));
  show();
  readFromTop(*this);
}

// --- the window

void SkillShopUIContainer::onBuilt() {
  ScrollRect_MySkill.fill([this](MySkillListItem& row, int i) { row.show(mine_[size_t(i)]); });
  ScrollRect.fill([this](SkillShopListItem& row, int i) { row.show(offers_[size_t(i)]); });
}
void SkillShopUIContainer::Open(int npcIndex, bool bEff) {
  if (npcIndex != 0) NpcIndex = npcIndex;
  if (!TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.contains(NpcIndex)) return;
  Open();
  Image_AlphaEff.shown(bEff);
  constexpr int lesson = 14;
  if (GameMain::mainQuest.bProgress && GameMain::mainQuest.iQuestIndex == lesson)
    older::window<TutorialUIContainer>().TutorialProcess(enum_TutorialProcess::SkillLearn0_Tab);
}
void SkillShopUIContainer::fill() {
  Text_Title = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.at(NpcIndex).strNPC_Role;
  counter::welcome(NpcIndex, PortraitCon);
  SetSkillList(std::max(tabs_.picked(), 0));
}
void SkillShopUIContainer::Close() {
  if (activeSelf()) GameMain::StropVoice();
  UICon::Close();
}

void SkillShopUIContainer::SetSkillList(int tab) {
  if (!tabs_.pick(tab)) return;
  mine_ = offers_ = older::skillsOnTab(tab);
  std::stable_sort(offers_.begin(), offers_.end(), [](int a, int b) { return order(a) < order(b); });
  ScrollRect_MySkill.count(mine_.size());
  ScrollRect.count(offers_.size());
  NoneSelected();
}
SkillShopListItem* SkillShopUIContainer::rowOf(int skill) { return bring(ScrollRect, offers_, skill); }
void SkillShopUIContainer::OnSkillsChanged(bool) {
  const int picked = Selected_Index;
  SetSkillList(tabs_.picked());
  ShopSelected(picked);
}
void SkillShopUIContainer::ShopSelected(int skill) {
  Selected_Index = skill;
  SkillShopDetailUIContainer->hide();  // it lies on what this one asks for
  skill ? ScrollRect.choose(skill) : ScrollRect.choose({});
  usable(Button_Training, NeedContainer->show(skill));
}
void SkillShopUIContainer::TrainingClick() {
  const int skill = Selected_Index;
  if (!NeedContainer->show(skill)) return;
  const auto answered = [skill](bool confirmed) {
    Log::log("ConfirmRecive : {}", confirmed);
    if (confirmed) NetworkMain::SkillLearn(skill);
  };
  olderDialog<ConfirmManager>().SetConfirm(1, skills::named(skills::mine(skill)) + "\n습득하시겠습니까?",
                                           Asker(*this).hears(answered), "알림", false, "확인");
}
