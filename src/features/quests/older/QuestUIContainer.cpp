#include "features/quests/older/QuestUIContainer.h"

#include "core/Guild.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "data/quests/TextData_Mission.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestMessages.h"

namespace {
using enum older::QuestType;
constexpr older::QuestType order[] = {Main, Sub, Area, Mission, Achieve, Munpa};  // of the tabs
bool isQuest(older::QuestType type) { return type == Main || type == Sub || type == Area; }
int firstOfStory() {
  for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
    if (quest.iQuest_Type == int(QuestType_New::Main)) return index;
  return 0;
}
}  // namespace

void QuestUIContainer::onBuilt() {
  ScrollRect_QuestType1.fill([this](ListItem_QuestType1& row, int i) { row.show(type_, listed_[size_t(i)]); });
  ScrollRect_UIType2.fill([this](ListItem_QuestType2& row, int i) { row.show(type_, listed_[size_t(i)]); });
}
void QuestUIContainer::Open(QuestType type) {
  type_ = type;
  Open();
}
void QuestUIContainer::fill() {
  constexpr int beforeOthers = 20;  // quests of the story, before people ask for anything
  const bool quests = isQuest(type_);
  Text_Title = tr(quests ? "SYSTEM.BASE.QUEST" : "UI.QUESTINFO.TYPE.MISSION");
  Image_TitleIcon.sprite(quests ? "Icon_Quest" : "Icon_Mission");
  for (size_t i = 0; i < std::size(order); ++i) {
    const bool known = order[i] == Main || !quests || GameMain::mainQuest.iQuestIndex > beforeOthers;
    Button_MainTab[i].shown(isQuest(order[i]) == quests && known && order[i] != Munpa);
  }
  ClickMainTab(type_);
}

void QuestUIContainer::ClickMainTab(QuestType type) {
  const auto place = std::find(std::begin(order), std::end(order), type);
  if (place == std::end(order) || !main_.pick(int(place - order))) return;
  type_ = type;
  UIType1Container.shown(!inRows());
  UIType2Container.shown(inRows());
  AreaUIContainer.shown(type == Area);
  const std::vector<std::string> names = older::innerTabsOf(type);
  for (size_t i = 0; i < Text_InnerTab.size(); ++i) {
    Text_InnerTab[i].shown(i < names.size() && !names[i].empty());
    if (i < names.size()) Text_InnerTab[i] = names[i];
  }
  const auto* const now = type == Main ? quests::row(GameMain::mainQuest.iQuestIndex) : nullptr;
  ClickInnerTab(now ? now->iQuest_Tab : 0);
  if (now) SetUIType1Detail(now->iQuest_Index);
}
void QuestUIContainer::ClickInnerTab(int tab) {
  if (!inner_.pick(tab)) return;
  list();
  inRows() ? ScrollRect_UIType2.count(listed_.size()) : ScrollRect_QuestType1.count(listed_.size());
  const bool picksFirst = type_ == Achieve && !listed_.empty();
  SetUIType1Detail(type_ == Main ? firstOfStory() : picksFirst ? *std::min_element(listed_.begin(), listed_.end()) : 0);
}
void QuestUIContainer::list() {
  const bool hasGuild = player::guild().MunpaUnique != 0;
  listed_ = type_ == Munpa && !hasGuild ? std::vector<int>() : older::questsOf(type_, inner_.picked());
  Obj_NoneList.shown(listed_.empty());
  Button_Type1_AllGet.shown(type_ == Mission && older::waits(Mission));
  for (size_t i = 0; i < std::size(order); ++i) Image_Badge_QuestTab[i].shown(older::waits(order[i]));
  for (size_t i = 0; i < Image_Badge_QuestInnerTab.size(); ++i)
    Image_Badge_QuestInnerTab[i].shown(older::waits(type_, int(i)));
  for (size_t i = 0; i < ProgressArea.size(); ++i) ProgressArea[i].show(int(i));
}
void QuestUIContainer::GoalUpdate() {
  list();
  inRows() ? ScrollRect_UIType2.keep(listed_.size()) : ScrollRect_QuestType1.keep(listed_.size());
  const auto* const next = TextDataHolder::GetTextData_Mission().GetTextData_NextQuest(DisplayedQidx);
  const bool follows = type_ == Achieve && !holds(listed_, DisplayedQidx) && next;  // it was rewarded
  SetUIType1Detail(follows ? next->_iIndex : DisplayedQidx);
}
void QuestUIContainer::SetUIType1Detail(int qidx) {
  DisplayedQidx = !inRows() && holds(listed_, qidx) ? qidx : 0;
  DisplayedQidx ? ScrollRect_QuestType1.choose(DisplayedQidx) : ScrollRect_QuestType1.choose({});
  DetailContainer->show(type_, DisplayedQidx);
}
