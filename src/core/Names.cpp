#include "core/Names.h"

#include "core/Numbers.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/TextUnits.h"

namespace {
template <size_t N>
std::string pick(const char* const (&texts)[N], int at, const char* otherwise = "") {
  return at >= 0 && size_t(at) < N ? texts[at] : otherwise;
}
std::string numbered(std::string_view key, int number) { return tr(fmt::format("{}{}", key, number)); }
}  // namespace

std::string UIManager::GetTitle(int) { return tr("TextData.Title.Name.1"); }
std::string UIManager::GetMyungho(int grade) { return numbered("UI.CHARINFO.MYEONGHO_NAME_", grade); }

std::string UIManager::GetGrade(PCGrade_4725K grade) {
  const int number = int(grade);
  return number >= 1 && number <= 18 ? numbered("SYSTEM.BASIC.CHAR.GRADE.", number) : "";
}
std::string UIManager::GetCampGrade(PCCampGrade_4725K campGrade) {
  return nameOf(campGrade).empty() ? "" : numbered("SYSTEM.BASIC.BANGPA.GRADE.", int(campGrade));
}

std::string UIManager::GetJobStr(JOB_TYPE job) {
  switch (job) {
    case JOB_TYPE::SWORDMAN: return tr("SYSTEM.BASIC.JOB.SWORD");
    case JOB_TYPE::ARCHER: return tr("SYSTEM.BASIC.JOB.KNIFE");
    case JOB_TYPE::MAGICIAN: return tr("SYSTEM.BASIC.JOB.SPEAR");
    case JOB_TYPE::MONK:
    case JOB_TYPE::DOCTOR: return tr("SYSTEM.BASIC.JOB.CLAW");
    default: return "";
  }
}
std::string UIManager::GetPartisanStr(PCPartisan_4725K Partisan) {
  switch (Partisan) {
    case PCPartisan_4725K::Neutrality: return tr("UI.CHARINFO.DISPOSTION");
    case PCPartisan_4725K::Jeongpa: return tr("UI.CHARINFO.DISPOSTION.JEONPA");
    case PCPartisan_4725K::Sapa: return tr("UI.CHARINFO.DISPOSTION.SAPA");
    default: return "";
  }
}
// The texts' authors write SYSTE here.
std::string UIManager::GetGradeName(int i32Grade) {
  return numbered("SYSTE.BASIC.GRADE.", i32Grade >= 0 && i32Grade <= 6 ? i32Grade + 2 : 1);
}
std::string UIManager::GetMunpaClassStr(int _class) { return pick({"문파원", "방주", "부방주", "장로"}, _class); }

std::string UIManager::HyulgaekGrade(PK_GRADE key) {
  return pick({"특급 유협", "1급 유협", "2급 유협", "무림인", "2급 혈객", "1급 혈객", "특급 혈객", "광살자"}, int(key),
              "일반");
}
std::string UIManager::GetPkGradeBuff(PK_GRADE key) {
  return pick({"PVE 추가 피해 +5%", "PVE 추가 피해 +3%", "PVE 추가 피해 +1%"}, int(key));
}
std::string UIManager::GetPkGradeDeBuff(PK_GRADE key) {
  return pick({"", "", "", "", "공격력, 방어력 -1%", "공격력, 방어력 -3%", "공격력, 방어력 -5%", "공격력, 방어력 -10%"},
              int(key));
}
std::string UIManager::GetBasePkGradeICon(PK_GRADE MyPKGrade) {
  if (!GetPkGradeBuff(MyPKGrade).empty()) return "Icon_PK_buff";
  return GetPkGradeDeBuff(MyPKGrade).empty() ? "" : "Icon_PK_debuff";
}

std::string UIManager::optionText(int statIndex) {
  return tr("Data.Item.ItemOption." + replaced(nameOrNumber(Item_Option(statIndex)), "ITO_", ""));
}
std::string UIManager::GetItem_Option_Translate(int statIndex) {
  return statIndex == 0 ? "" : optionText(statIndex) + "+";
}

std::string UIManager::TypeSetting(int index) {
  static constexpr std::pair<const char*, const char*> stats[] = {{"레벨", "Color.Fame"},
                                                                  {"힘", "Color.AddHim"},
                                                                  {"맷집", "Color.AddCon"},
                                                                  {"민첩", "Color.AddMin"},
                                                                  {"숙련도", "Color.JobLevel"}};
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(index);
  if (!item) return "";
  const std::string name = item->GetName(false);
  for (auto [stat, coloured] : stats)
    if (name.find(stat) != name.npos) return replaced(name, stat, tr(coloured));
  return name;
}

std::string UIManager::Add_Increase_Tostring(std::string_view A, std::string_view B) {
  return fmt::format("{} (+{}%)", A, B);
}
std::string UIManager::Add_Increase_Tostring(std::string_view A) { return fmt::format("{}%", A); }
std::string UIManager::NumberSymbol(int64_t num, const std::string&, int, int) { return grouped(num); }
