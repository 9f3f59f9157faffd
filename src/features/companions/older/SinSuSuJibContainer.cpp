#include "features/companions/older/SinSuSuJibContainer.h"

#include "core/Beasts.h"
#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "engine/base/Lists.h"
#include "features/companions/Companions.h"
#include "net/Handler.h"
#include "net/packets/Beasts.h"

State<std::vector<int>> older::list_Badge_SinSuCollectionID = fresh;

namespace {
using Entry = _TextData_SinSuCollectionInfo;

const net::After onWhole(+[](const SP_SinSu_Collect& news) {
  if (news.iType != companions::ofBeasts) return;
  addOnce(older::list_Badge_SinSuCollectionID, news.iSinsuCollectIndex);
  companions::changed.tell();  // the screen has drawn the entry without its mark
});

const auto& book() { return TextDataHolder::GetTextData_SinSuCollectionInfo().m_dicTextData_SinSuCollectionInfo; }
std::vector<const Entry*> entries(auto wanted) {
  std::vector<const Entry*> some;
  for (const auto& [index, entry] : book())
    if (wanted(entry)) some.push_back(&entry);
  return some;
}
}  // namespace

void ListItem_SinSuSuJib::SetListItem(const Entry& entry, bool fresh) {
  DataKey = entry.iSinSuCollection_Index;
  Text_Name = colored(Card{.name = entry.strSinSuCollection_Name, .grade = entry.iSinSuCollection_Class});
  Text_Eff = older::statLines(entry.dicSinSuCollection_Stat);
  const std::vector<int>& asked = entry.List_SinSuCollectionCondition;
  bool whole = true;
  for (size_t i = 0; i < SinSuSuJibCon.size(); ++i) {
    const int beast = i < asked.size() ? asked[i] : 0;
    const bool known = older::beasts().card(beast).has_value(), held = older::beasts().held(beast) > 0;
    SinSuSuJibCon[i].object().setActive(known);
    SinSuSuJibCon[i].SinSuIcon->SetIcon(beast);
    SinSuSuJibCon[i].Image_InActive.shown(!held);
    whole &= held || !known;
  }
  Image_Complete.shown(whole);
  Image_Badge.shown(whole && fresh);
}

void SinSuSuJibContainer::Open(SinSuClass sinSuClass) {
  class_ = sinSuClass;
  show();
  ListItem_SinSuSuJib.count(0);  // from the top
  draw();
}
void SinSuSuJibContainer::draw() {
  const auto listed = entries(
      [this](const Entry& entry) { return class_ == SinSuClass::All || entry.iSinSuCollection_Class == int(class_); });
  ListItem_SinSuSuJib.fill([listed](::ListItem_SinSuSuJib& row, int i) {
    const Entry& entry = *listed[size_t(i)];
    row.SetListItem(entry, holds(older::list_Badge_SinSuCollectionID, entry.iSinSuCollection_Index));
  });
  ListItem_SinSuSuJib.keep(listed.size());
  Obj_NoneList.shown(listed.empty());
  ListItem_SinSuSuJib.refresh();
  SetSinSuSuJibEff();
}
void SinSuSuJibContainer::SetSinSuSuJibEff() {
  const std::vector<int>& whole = GameMain::listSinSu_SuJibAttain;
  OrderedMap<int, int> gained;
  for (const int index : whole)
    if (const Entry* entry = book().find(index))
      for (const auto& [stat, value] : entry->dicSinSuCollection_Stat) gained[stat] += value;
  Text_SuJibEff = older::statLines(gained);
  const double part = book().empty() ? 0 : double(whole.size()) / double(book().size());
  Image_AchiveBar.fill(float(part));
  Text_Achive = fmt::format("{} / {} ({:.2f}%)", whole.size(), book().size(), part * 100);
}

void OwnSinSuSuJibCon::Open(int id) {
  const auto beast = older::beasts().card(id);
  if (!beast) return Close();
  Open();
  Text_Title = colored(*beast) + " " + tr("UI.SINSU.SUJIB_LIST.TITLE");
  const auto listed = entries([id](const Entry& entry) { return holds(entry.List_SinSuCollectionCondition, id); });
  ListItem_SinSuSuJib.fill([listed](::ListItem_SinSuSuJib& row, int i) { row.SetListItem(*listed[size_t(i)], false); });
  ListItem_SinSuSuJib.count(listed.size());
  Obj_NoneList.shown(listed.empty());
}
