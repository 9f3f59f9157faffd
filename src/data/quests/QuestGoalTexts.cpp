#include "core/PlayerState.h"
#include "core/TableHooks.h"
#include "core/Texts.h"
#include "data/companions/TextData_EightStoneInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/skills/TextData_SKillInfo.h"

namespace {
using Row = _TextData_QuestInfo_New;
using Goal = Row::QuestTargetInfo;

std::string unknown(int target) { return fmt::format("Unknown : {}", target); }

const std::string* npcName(int index) {
  const auto* npc = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(index);
  return npc ? &npc->strNPC_Name : nullptr;
}

const std::string* skillName(int index, int level) {
  const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(index, level);
  return skill ? &skill->Skill_Name : nullptr;
}

std::string nameOr(const std::string* name, int target) { return name ? *name : unknown(target); }

// "what ( done / needed )", grey once it is done.
std::string counted(const std::string& what, int done, int needed, bool grey) {
  const std::string line = fmt::format("{} ( {} / {} )", what, done, needed);
  return grey ? "<Color=#888888>" + line + "</Color>" : line;
}

class GoalLine {
 public:
  GoalLine(const Row& quest, size_t slot, const TextData_QuestInfo::Progress& progress, const MyCharacter& me)
      : quest_(quest),
        slot_(slot),
        goal_(quest.List_QuestTarget[slot]),
        progress_(progress),
        me_(me),
        target_(goal_.targetFor(size_t(std::max(int(me.job) - 1, 0)))) {}

  std::string text() const {
    switch (GoalType(goal_.iQuest_Goal_Type)) {
      case GoalType::Move: return move();
      case GoalType::Talk: return nameOr(npcName(target_), target_) + " 와(과) 대화";
      case GoalType::Kill: return withProgress(npcName(target_) ? *npcName(target_) : unknown(target_) + " 처치");
      case GoalType::Use: return withProgress(itemName() + " 사용 ");
      case GoalType::Get: return withProgress(itemName() + " 획득 ");
      case GoalType::Wear: return itemName() + " 착용 ";
      case GoalType::Enchant: return withProgress(itemName() + " 강화 도전");
      case GoalType::Buy:
        return progress_ ? counted(itemName() + " 구매", progress_->first, progress_->second, false) : "";
      case GoalType::Sell: return withProgress(itemName() + " 판매");
      case GoalType::LevelAttainment:
        return progress_ ? counted("레벨 달성", me_.level, progress_->second, me_.level >= progress_->second) : "";
      case GoalType::Clear_Dungeon: {
        const auto map = field::GetMapInfo(target_);
        return (map ? map->WorldMapName : unknown(target_)) + " 던전 클리어";
      }
      case GoalType::Skill: return withProgress(nameOr(skillName(target_, 1), target_) + " 사용");
      case GoalType::Potion_Auto: return "물약 자동 사용";
      case GoalType::SkillBookUse: return aboutSkill("을(를) 습득하세요.");
      case GoalType::SkillSlotDrag: return aboutSkill(" 무공을 자동사용 등록하세요.");
      case GoalType::EightStoneEquip: return progress_ ? "팔괘석을(를) 장착 하세요." : "";
      case GoalType::LevelAttain: return withProgress("레벨 달성");
      case GoalType::Exile:
        return progress_ ? counted("쓰레기 줍기", progress_->first, me_.exConvictCnt * 2 + 10,
                                   progress_->first >= progress_->second)
                         : "";
      default: return {};
    }
  }

  // A fight for a place names the place from afar, and the enemies once the player is there.
  std::string timeAttack(bool& fromAfar) const {
    const std::vector<int>* places[] = {&quest_.iQuest_GoalLocation1, &quest_.iQuest_GoalLocation2,
                                        &quest_.iQuest_GoalLocation3};
    const auto map = field::GetMapInfo(quest_.iQuest_GoalLocationMapIDX);
    if (slot_ >= std::size(places) || places[slot_]->size() < 2 || !map) return {};
    const int innerMap = map->innerMapNumber((*places[slot_])[0], (*places[slot_])[1]);
    fromAfar = GameMain::MyMapIndex != quest_.iQuest_GoalLocationMapIDX || GameMain::MyMapNum != innerMap;
    if (fromAfar) return map->WorldMapName + "돌파";
    if (target_ == 0) {
      const std::string* name = map->innerMapName(innerMap);
      return (name ? *name : "") + "의 모든 몬스터 처치";
    }
    constexpr int standIn = 1001;
    if (const std::string* name = npcName(target_)) return withProgress(*name);
    const std::string* name = npcName(standIn);
    return withProgress(fmt::format(" 처리대상 못찾음 목적 값{}{} 처치", target_, name ? *name : ""));
  }

 private:
  std::string withProgress(const std::string& what) const {
    if (!progress_) return {};
    return counted(what, progress_->first, progress_->second, progress_->first >= progress_->second);
  }
  std::string itemName() const {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().find(target_);
    return item ? item->GetName(false) : unknown(target_);
  }
  std::string aboutSkill(const char* what) const {
    const std::string* name = skillName(target_, -1);
    return progress_ && name ? *name + what : std::string();
  }
  std::string move() const {
    const auto map = field::GetMapInfo(target_);
    const std::string* local = map ? map->innerMapName(goal_.iQuest_InnerGoal_Target) : nullptr;
    if (!local) return fmt::format("error/ skillindex : {}", quest_.iQuest_Index);
    const bool worldIsNamed = target_ != 1001 && target_ != 1003 && !map->WorldMapName.empty();
    if (!worldIsNamed) return tr("UI.REQUEST.WORLD.WARP.NONE_WORLD", {{"<LOCAL_NAME>", *local}});
    return tr("UI.REQUEST.WORLD.WARP", {{"<WORLD_NAME>", map->WorldMapName}, {"<LOCAL_NAME>", *local}});
  }

  const Row& quest_;
  size_t slot_;
  const Goal& goal_;
  const TextData_QuestInfo::Progress& progress_;
  const MyCharacter& me_;
  int target_ = 0;
};
}  // namespace

std::vector<std::string> TextData_QuestInfo::FindString_Of_Goal(int Index_Quest) const {
  constexpr int onlyItsPlace = 89;  // this quest tells of nothing but the place as long as the player is elsewhere
  const std::vector<std::string> nothing(3);
  const Row* quest = m_dicTextData_QuestInfo_New.find(Index_Quest);
  if (!quest) return nothing;
  if (!quest->strQuest_Title.empty()) return {quest->strQuest_Title};
  const auto me = field::MyCharacterNow();
  if (!me || me->job < JOB_TYPE::SWORDMAN || me->job > JOB_TYPE::FIGHTER) return nothing;

  const auto progress = IsQuestNowUsed(Index_Quest).value_or(std::array<Progress, 5>{});
  std::vector<std::string> lines;
  for (size_t slot = 0; slot < quest->List_QuestTarget.size(); ++slot) {
    const GoalLine line(*quest, slot, progress[slot], *me);
    if (quest->List_QuestTarget[slot].iQuest_Goal_Type != int(GoalType::TimeAttack)) {
      lines.push_back(line.text());
      continue;
    }
    bool fromAfar = false;
    const std::string text = line.timeAttack(fromAfar);
    if (fromAfar && Index_Quest == onlyItsPlace) lines.clear();
    lines.push_back(text);
  }
  return lines;
}

std::string TextData_QuestInfo::GetGoalTypeString(int goalType) const {
  static constexpr struct { int from, to, number; } runs[] = {{2, 13, 1}, {16, 16, 13}, {101, 107, 14}, {201, 213, 21}};
  for (const auto& run : runs)
    if (goalType >= run.from && goalType <= run.to)
      return tr("UI.QUEST.GOAL.TYPE." + std::to_string(run.number + goalType - run.from));
  return {};
}

std::string TextData_QuestInfo::GetQuestGoal(int qidx, int goalType, int igoalTarget, int goalType2) const {
  static constexpr const char* anyOf[] = {
      "아무 몬스터 처치",     "소모 아이템 사용",     "아무 아이템 획득", "장비 아이템 강화",   "상점 아이템 구매",
      "장비 아이템 강화성공", "장비 아이템 강화실패", "아무 아이템 제작", "아무 지역임무 완료", "태조의 가호 소모"};
  static constexpr const char* deeds[] = {
      "팔괘석 뽑기권 구매", "팔괘석 합성",    "플레이어 처치",  "유배지 이동",    "레벨 달성",
      "친구 추가",          "일일 임무 달성", "주간 임무 달성", "월간 임무 달성", "문파가입",
      "엽전획득",           "엽전소모",       "로그인"};
  constexpr int withoutWords = 67;
  if (goalType >= 101 && goalType <= 110) return anyOf[goalType - 101];
  if (goalType >= 201 && goalType <= 213) return deeds[goalType - 201];
  const auto nameOfNpc = [](int index) { return npcName(index) ? *npcName(index) : std::string(); };
  const auto* const item = TextDataHolder::GetTextData_ItemInfo().find(igoalTarget);
  const std::string deed = " " + GetGoalTypeString(goalType), withItem = (item ? item->GetName(false) : "") + deed;
  switch (goalType) {
    case 2:
    case 3:
    case 13:
      if (igoalTarget == withoutWords) break;
      return nameOfNpc(igoalTarget) + deed;
    case 4:
    case 6:
    case 7:
    case 9: return withItem;
    case 5: return (npcName(goalType2) ? nameOfNpc(goalType2) + " 처치 후 " : "") + withItem;
    case 8:
      if (item) return withItem;
      break;
    case 10: return "수련동굴 도전";
    case 12: {
      const auto* stone = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.find(igoalTarget);
      return (stone ? stone->strES_Name : "") + deed;
    }
  }
  const Row* const quest = m_dicTextData_QuestInfo_New.find(qidx);
  return !quest ? "" : quest->strQuest_Title.empty() ? quest->strQuest_Name : quest->strQuest_Title;
}
