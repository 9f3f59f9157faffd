#include "features/companions/older/SuhoStars.h"

#include "data/companions/TextData_SinSuInfo.h"
#include "features/companions/older/SinSuIcon.h"
#include "ui/Helpers.h"

namespace {
const TextData_SinSuInfo& table() { return TextDataHolder::GetTextData_SinSuInfo(); }
StatFuntion::Stats statsAt(int beast, int star) {
  return table().Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(table().GetRealSinSuEff(beast, star, -1, 1));
}
void light(Widgets& marks, int stars) {
  for (size_t i = 0; i < marks.size(); ++i) marks[i].shown(int(i) < stars);
}
}  // namespace

void Control_SuhoGrow_SuhoOverResult::SetEffect(int SuhoId, int CurStar, int AfterStar) {
  const auto beast = older::beasts().card(SuhoId);
  if (!beast) return Close();
  if (!activeSelf()) Open();
  _SuhoICon->show(older::beasts(), SuhoId);
  _Text_Name = colored(*beast);
  light(_ImageArr_Before, CurStar);
  light(_ImageArr_Afterf, AfterStar);

  const bool compares = CurStar != AfterStar;
  const StatFuntion::Stats before = statsAt(SuhoId, CurStar), after = statsAt(SuhoId, AfterStar);
  const auto values = StatFuntion::MakeStr_Item_Info_Single_Dic(0, before, false);
  const auto changes = StatFuntion::MakeStr_Item_Info_Compare_Dic(before, after, false);
  StatFuntion::Stats all = before;
  for (const auto& [key, stat] : after) all.add(key, stat);
  for (const auto& row : _TextArr_Effect_Name) row->hide();
  size_t next = 0;
  for (const auto& [key, stat] : all) {
    if (next == _TextArr_Effect_Name.size()) break;
    UpgradeEffectText& row = _TextArr_Effect_Name[next++];
    const std::string *value = values.find(key), *change = changes.find(key);
    row.show();
    row.Text_Name = stat.GetKey_Str();
    row.Text_Before = !compares ? std::to_string(stat.GetValue()) : value ? *value : "-";
    row.Text_After = !compares ? "" : change ? *change : "-";
  }
}

void Control_SuhoPreview::OpenSuho(int i32SUhoId, int i32WantLevel) {
  const auto* beast = table().GetTextdata(i32SUhoId, i32WantLevel);
  if (!beast) return Close();
  if (!activeSelf()) Open();
  _i32SuhoId = i32SUhoId;
  _i32CurStar = i32WantLevel;
  Image_SuhoBig.sprite(beast->strSinSu_Icon);
  _Text_Name = beast->strSinSu_Name;
  std::string lines;
  for (const std::string& line : StatFuntion::MakeStr_Item_Info_Single(0, statsAt(_i32SuhoId, _i32CurStar)))
    lines += line + "\n";
  _Text_Effect = lines;
  light(_ImageArr_Stars, _i32CurStar);
  usable(Button_Less, bCheckLevel(_i32CurStar - 1));
  usable(Button_More, bCheckLevel(_i32CurStar + 1));
}
bool Control_SuhoPreview::bCheckLevel(int level) const {
  const auto* steps = table().m_dicTextData_Each_SinSuInfo.find(_i32SuhoId);
  return steps && steps->contains(level);
}
void Control_SuhoPreview::ClickNext(int AddLevel) {
  if (AddLevel != 0 && bCheckLevel(_i32CurStar + AddLevel)) OpenSuho(_i32SuhoId, _i32CurStar + AddLevel);
}
