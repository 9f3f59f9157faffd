#include "features/books/older/NpcBookUIContainer.h"

#include "data/books/TextData_NPCBookInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/books/older/MonsterGrades.h"
#include "net/Handler.h"
#include "net/packets/Collections.h"
#include "ui/framework/OlderWindows.h"

namespace {
const auto& book() { return TextDataHolder::GetTextData_NPCBookInfo().m_dicTextData_NPCBookInfo; }
const net::After onKill(+[](const SP_SEASON_MONSTER_COLLECTION&) {
  if (auto* const shown = older::shown<NpcBookUIContainer>()) shown->refresh();
});
}  // namespace

std::string ListItem_NPCBook::GradeTextSetting(int iIndex) {
  return iIndex >= 1 && iIndex <= 4 ? tr("UI.NPCBOOK.Grade." + std::to_string(iIndex)) : "";
}
Color ListItem_NPCBook::GradeImageSetting(int iIndex) {
  constexpr const char* colors[] = {"#FFFFFF", "#FF5C33", "#4D4DFF"};
  return iIndex >= 1 && iIndex <= 3 ? UIManager::GetColorByHexadecimal(colors[iIndex - 1]) : Color{0, 0, 0, 0};
}
void ListItem_NPCBook::show(const _TextData_NPCBookInfo& entry) {
  DataKey = entry.iNpcBook_Index;
  const auto* const npc = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(entry.iNpcBook_NpcIndex);
  Img_Npc.sprite(npc ? npc->strIdle_Image : "");
  Text_NpcName = npc ? npc->GetNPCName() : "";
  Text_Kind = GradeTextSetting(entry.iNpcBook_Type);
  Image_Kind.color(GradeImageSetting(entry.iNpcBook_Type));
}
void ListItem_NPCBook::ClickNpc() { above<NpcBookUIContainer>(*this).pick(int(DataKey)); }

void Control_BookAblilty::AbliltyOpen(int iIndex) {
  const auto* const entry = book().find(iIndex);
  if (!entry) return;
  Open();
  for (size_t i = 0; i < Text_SearchCon.size(); ++i) {
    const int grade = books::firstGrade + int(i);
    std::string text;
    for (const auto& [stat, value] : books::giftsOf(*entry, grade))
      if (stat != 0 && value != 0)
        text += items().GetItem_Stat(stat, std::to_string(value), false, false, false) + "\n";
    Text_SearchLevel[i] = fmt::format("Lv.{}", grade);
    Text_SearchCon[i] = text;
  }
}

void NpcBookUIContainer::onBuilt() {
  List_NPCBook.fill([](ListItem_NPCBook& row, int i) { row.show(book().at(book().keys()[size_t(i)])); });
}
void NpcBookUIContainer::fill() {
  List_NPCBook.count(book().size());
  pick(book().empty() ? 0 : book().begin()->first);
}
void NpcBookUIContainer::pick(int entry) {
  picked_ = entry;
  control_BookAblilty->hide();  // it tells of the one before
  List_NPCBook.choose(entry);
  refresh();
}
void NpcBookUIContainer::refresh() {
  List_NPCBook.refresh();
  Listitem_NpcBookInfo->NpcInfoSetting(picked_);
  std::vector<std::string> gives;
  for (const auto& [stat, value] : books::sumOfGrades())
    gives.push_back(items().GetItem_Stat(stat, std::to_string(value), false, false, false));
  Text_Abilitys = gives.empty() ? "아직 얻은 힘이 없습니다." : fmt::format("{}", fmt::join(gives, ", "));
}
