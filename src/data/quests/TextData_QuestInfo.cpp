#include "data/quests/TextData_QuestInfo.h"

#include "data/TableRegistry.h"
#include "data/npcs/TextData_NPCInfo.h"

TABLE("Vovadu_QuestInfo", TextData_QuestInfo, GetTextData_QuestInfo, &TextData_QuestInfo::ReadTextData_New)

namespace {
using Row = _TextData_QuestInfo_New;

void readGoals(TableRow& r, Row& x) {
  for (int slot = 0; slot < 5; ++slot) {
    auto& goal = x.List_QuestTarget.emplace_back();
    r >> goal.iQuest_Goal_Type >> goal.iQuest_Goal_Target >> goal.iQuest_InnerGoal_Target >> goal.iQuest_Goal_Var;
    goal.iQuest_Goal_TargetBoundType.resize(goal.iQuest_Goal_Target.size());
    if (slot == 0 && goal.iQuest_Goal_Var == 0)
      Log::error("1번 퀘스트 목적값이 0 일 수 있나요?? 퀘스트 인덱스 : {}", x.iQuest_Index);
    if (goal.iQuest_Goal_Type == int(GoalType::Talk) && goal.iQuest_Goal_Var != 1)
      Log::error("대화목적 퀘스트 인데 여러번 대화해야하나요? 퀘스트 인덱스 :{}", x.iQuest_Index);
  }
}

void readOffers(TableRow& r, Row& x) {
  for (int i = 0; i < 2; ++i) {
    Row::QuestOffer offer;
    r >> offer.iQuest_Offer_Type >> offer.iQuest_Offer_Value;
    if (offer.iQuest_Offer_Type >= 1) x.List_QuestOffer.push_back(offer);
  }
}

// What stands behind a damaged number is left out.
void readTalks(TableRow& r, std::vector<int>& talks, const char* complaint, int quest) {
  for (std::string_view piece : split(r.take(), "/")) {
    const auto talk = readNumber<int>(piece);
    if (!talk) return Log::error("{}{}", complaint, quest);
    if (*talk != 0) talks.push_back(*talk);
  }
}

void readRewards(TableRow& r, Row& x, int rowNumber) {
  constexpr size_t partCount = 6, unusedPart = 5;
  for (int slot = 0; slot < 4; ++slot) {
    const std::vector<int> items = readNumbers(r.take());
    const std::string_view countText = r.take();
    if (items.size() != partCount)
      Log::error("퀘스트문서 보상 인덱스를 확인해주세요 인덱스 : {} / {}", x.iQuest_Index, slot);
    const auto count = readNumber<int>(countText);
    if (!count) Log::log("퀘스트 보상 숫자 오류 {} / {} / {}", countText, rowNumber, slot);
    for (size_t part = 0; part < items.size(); ++part) {
      if (part == unusedPart) continue;
      auto& rewards = x.dicQuest_RewardItem[part < unusedPart ? JOB_TYPE(part + 1) : JOB_TYPE::SWORDMAN];
      if (items[part] != 0) rewards.push_back({items[part], count.value_or(0)});
    }
  }
}

void readSpecialTalks(TableRow& r, Row& x) {
  constexpr int lastWithNpc = 5;
  for (int key = 1; key <= 6; ++key) {
    const std::string_view text = r.take();
    const size_t npc = text.find('/'), talks = text.find('/', npc + 1);  // what stands between them means nothing
    if (text.substr(0, npc) == "0") continue;
    if (key > lastWithNpc)
      x.Dic_Exception_TalkList.add(key, {0, readNumbers(text)});
    else if (talks == text.npos)
      Log::error("특수행동 데이터를 확인해주세요 : {}", x.iQuest_Index);
    else
      x.Dic_Exception_TalkList.add(key, {readNumbers(text.substr(0, npc))[0], readNumbers(text.substr(talks + 1))});
  }
}

void checkRewards(const Row& x) {
  const bool anyItem = std::any_of(x.dicQuest_RewardItem.begin(), x.dicQuest_RewardItem.end(),
                                   [](const auto& job) { return !job.second.empty(); });
  if (x.iQuest_Link == 1) {
    if (x.iQuest_RewardCoin != 0) Log::error("연계 퀘스트에 보상 재화 있음{}", x.iQuest_Index);
    if (x.iQuest_RewardExp != 0) Log::error("연계 퀘스트에 보상 경험치 있음{}", x.iQuest_Index);
    if (anyItem) Log::error("연계 퀘스트에 보상 아이템 있음{}", x.iQuest_Index);
  }
  if (x.iQuest_Link == 0 && x.iQuest_RewardCoin == 0 && x.iQuest_RewardExp == 0 && !anyItem)
    Log::error("퀘스트에 보상 없음{}", x.iQuest_Index);
}

void readQuest(TableRow& r, Row& x, int rowNumber) {
  if (const auto index = readNumber<int>(r.take()))
    x.iQuest_Index = *index;
  else
    Log::error("TextData_QuestInfo Error _ 인덱스 에러 : 줄번호 : 0");
  if (const auto next = readNumber<int>(r.take()))
    x.iQuest_NextIndex = *next;
  else
    Log::log("다음퀘스트 인덱스 에러 : {}", x.iQuest_Index);
  r >> translated(x.strQuestOfferNpc_Name) >> translated(x.strQuestEndNpc_Name) >> translated(x.strQuest_Name) >>
      x.iQuest_Type >> x.iQuest_Tab >> x.iQuest_Group >> x.iQuest_Step;
  readGoals(r, x);
  r >> x.iQuest_DropItem1 >> x.iQuest_DropItemRate1 >> translated(x.strQuest_Title) >> translated(x.strQuest_Explain) >>
      x.iQuest_GoalLocationMapIDX >> x.iQuest_GoalLocation1 >> x.iQuest_GoalLocation2 >> x.iQuest_GoalLocation3 >>
      optionally(x.iQuest_MoveCost) >> x.iQuest_OfferNpcIdx;
  if (x.strQuest_Title == "0") x.strQuest_Title.clear();  // its goals say enough
  readOffers(r, x);
  readTalks(r, x.List_Quest_OfferNpcTalkIdx, "_textData_QuestInfo_ OfferTalkIndex Error", x.iQuest_Index);
  r >> x.iQuest_RewardNpcIdx >> x.iQuest_RewardNpcPos;
  readTalks(r, x.List_Quest_RewardNpcTalkIdx, "_textData_QuestInfo_ List_Quest_RewardNpcTalkIdx Error", x.iQuest_Index);
  r >> x.iQuest_RewardExp >> x.iQuest_RewardCoin;
  readRewards(r, x, rowNumber);
  r >> x.iQuest_ProperAtk >> x.strQuest_Local >> x.iQuest_SaveArr >> x.iQuest_SaveShift >> x.iQuest_SelectRewardItem >>
      x.iQuest_Tutorial;
  r.skip() >> x.iQuest_WarpIndex;
  readSpecialTalks(r, x);
  r >> x.iQuest_Link;
  const std::string_view again = r.take();
  if (const auto number = readNumber<int>(again))
    x._i32ReAcceptAble = *number;
  else
    Log::error("TextData_Quest__i32ReAcceptAble Read Error\"{}\"", again);
  r >> x.iCameraAction_Index >> x.iEpisodeIndex >> x.iEFFOnOff;
}
}  // namespace

bool TextData_QuestInfo::ReadTextData_New(const Asset& asset) {
  constexpr int tabRows = 4;
  int rowNumber = -1;
  const bool whole = eachRow(asset, LfRows, [&](TableRow& r) {
    if (++rowNumber < tabRows) {
      for (std::string_view key : split(r.cell(0), "/")) TapInfo[rowNumber].push_back(translation(key));
      return;
    }
    Row x;
    readQuest(r, x, rowNumber);
    r.add(m_dicTextData_QuestInfo_New, x.iQuest_Index, x);
    if (x.iQuest_Tutorial == 1) iTutorialClear = x.iQuest_Index;
    checkRewards(x);
  });
  LinkQuestSet();
  return whole;
}

void TextData_QuestInfo::LinkQuestSet() {
  std::optional<LinkedQuest_Data> open;
  const Row* previous = nullptr;
  for (auto& [index, quest] : m_dicTextData_QuestInfo_New) {
    quest.iQuest_Link_StartIndex = -1;
    const Row* before = std::exchange(previous, &quest);
    if (!before) continue;
    if (before->iQuest_Link == 0 && quest.iQuest_Link == 1 && !open) {
      open = LinkedQuest_Data{{index}, index, 0};
    } else if (before->iQuest_Link == 1 && open && (quest.iQuest_Link == 1 || quest.iQuest_Link == 0)) {
      open->List_QuestIndex.push_back(index);
      if (quest.iQuest_Link == 1) continue;
      open->Int32_EndQuestIndex = index;
      m_dicTextData_LinkedQuestInfo.add(open->Int32_StartQuestIndex, *open);
      open.reset();
    }
  }
  for (const auto& [start, relay] : m_dicTextData_LinkedQuestInfo)
    for (int index : relay.List_QuestIndex)
      if (Row* quest = m_dicTextData_QuestInfo_New.find(index)) quest->iQuest_Link_StartIndex = start;
}

bool _TextData_QuestInfo_New::IsNeedActivityAutoFight() const {
  const auto& npcs = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New;
  return std::any_of(List_QuestTarget.begin(), List_QuestTarget.end(), [&](const QuestTargetInfo& goal) {
    const auto type = GoalType(goal.iQuest_Goal_Type);
    if (type == GoalType::Kill || type == GoalType::TimeAttack) return true;
    const auto* dropper = type == GoalType::Get ? npcs.find(goal.iQuest_InnerGoal_Target) : nullptr;
    return dropper && dropper->IsFightAbleTarget(true);
  });
}

bool _TextData_QuestInfo_New::HasType(int goalType, bool CheckOnlyFist) const {
  for (const QuestTargetInfo& goal : List_QuestTarget) {
    if (goal.iQuest_Goal_Type == goalType) return true;
    if (CheckOnlyFist) return false;
  }
  return false;
}
