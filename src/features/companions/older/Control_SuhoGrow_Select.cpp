#include "features/companions/older/Control_SuhoGrow_Select.h"

#include "features/companions/Companions.h"
#include "ui/Helpers.h"
#include "world/characters/Persona.h"
#include "world/objects/FieldObjectManage.h"

void ListItem_Control_SuhoGrow_Select::ClickListItem() {
  above<Control_SuhoGrow_Select>(*this).ClickListChange_New(*this);
}

void Control_SuhoGrow_Select::onBuilt() {
  SuhoGrowth::onBuilt();
  for (size_t i = 0; i < mainSlots; ++i) Main[i]._i32DataArr = i;
  for (size_t i = 0; i < subSlots; ++i) {
    Sub[i]._i32DataArr = i;
    Sub[i]._sinsuType = SinsuType::NoneShowType;
  }
}
std::vector<ListItem_Control_SuhoGrow_Select*> Control_SuhoGrow_Select::all() const {
  std::vector<ListItem_Control_SuhoGrow_Select*> rows;
  for (const auto& row : Main) rows.push_back(row.get());
  for (const auto& row : Sub) rows.push_back(row.get());
  return rows;
}
int& Control_SuhoGrow_Select::chosen(const ListItem_Control_SuhoGrow_Select& row) {
  return row._sinsuType == SinsuType::ShowType ? UserSelectSuhoId_Main.at(row._i32DataArr)
                                               : UserSelectSuhoId_Sub.at(row._i32DataArr);
}
bool Control_SuhoGrow_Select::CheckListChangeAble(size_t slot, SinsuType type) {
  const std::vector<bool>* open = GameMain::DicSinSu_SoketHoldData.find(type);
  return open && slot < open->size() && (*open)[slot];
}

void Control_SuhoGrow_Select::fill() {
  SuhoGrowth::fill();
  const auto* me = FieldObjectManage::me<Persona>();
  for (size_t i = 0; i < mainSlots; ++i) UserSelectSuhoId_Main[i] = me ? me->Arr_summonSinSu[i].iSinSuID : 0;
  for (size_t i = 0; i < subSlots; ++i) UserSelectSuhoId_Sub[i] = me ? me->Arr_summonSinSu_NoneShow[i].iSinSuID : 0;
  UpdateUI();
}
void Control_SuhoGrow_Select::OnClickSuho(int i32SuhoID) {
  select(i32SuhoID);
  UpdateUI();
}
void Control_SuhoGrow_Select::UpdateUI() {
  bool placed = false;
  for (ListItem_Control_SuhoGrow_Select* row : all()) {
    const int beast = chosen(*row);
    const bool open = CheckListChangeAble(row->_i32DataArr, row->_sinsuType);
    row->Icon->show(cardKind(GachaType::SUHO), GameMain::dicSinSu_HoldData.contains(beast) ? beast : 0);
    row->Text_Cnt = open ? "" : "잠김";
    placed |= beast != 0 && beast == _suhoIcon->piece;
  }
  usable(Button_Delete, placed);
}

bool Control_SuhoGrow_Select::RemoveHoldData(int beast) {
  bool removed = false;
  for (const ListItem_Control_SuhoGrow_Select* row : all())
    if (beast != 0 && chosen(*row) == beast) {
      chosen(*row) = 0;
      removed = true;
    }
  return removed;
}
void Control_SuhoGrow_Select::ClickListChange_New(const ListItem_Control_SuhoGrow_Select& row) {
  if (!selected() || filling_.running() || !CheckListChangeAble(row._i32DataArr, row._sinsuType)) return;
  const int beast = _suhoIcon->piece;
  RemoveHoldData(beast);
  chosen(row) = beast;
  UpdateUI();
  OnClickSave();
  Close();
}
void Control_SuhoGrow_Select::ClickDelete() {
  if (RemoveHoldData(_suhoIcon->piece)) UpdateUI();
}
void Control_SuhoGrow_Select::Click_RemoveAll() {
  UserSelectSuhoId_Main = {};
  UserSelectSuhoId_Sub = {};
  UpdateUI();
}

void Control_SuhoGrow_Select::Click_Auto() {
  if (filling_.running()) return;
  const CardKind& beasts = cardKind(GachaType::SUHO);
  std::vector<int> best = GameMain::dicSinSu_HoldData.keys();
  std::stable_sort(best.begin(), best.end(), [&](int a, int b) {
    const auto rank = [&](int beast) {
      return std::pair{beasts.grade(beast), GameMain::dicSinSu_HoldData.at(beast)._i32Starts};
    };
    return rank(a) > rank(b);
  });
  Click_RemoveAll();
  filling_ = start(fills(best));
}
Routine Control_SuhoGrow_Select::fills(std::vector<int> beasts) {
  size_t next = 0;
  for (ListItem_Control_SuhoGrow_Select* row : all()) {
    if (next >= beasts.size() || !CheckListChangeAble(row->_i32DataArr, row->_sinsuType)) continue;
    chosen(*row) = beasts[next++];
    UpdateUI();
    co_await seconds(0.3);
  }
}

// The beast that is out already is sent away.
void Control_SuhoGrow_Select::OnClickSave() {
  constexpr int calls = 1, sendsAway = 2;
  const auto* me = FieldObjectManage::me<Persona>();
  const int out = me ? me->Arr_summonSinSu[0].iSinSuID : 0, wanted = UserSelectSuhoId_Main[0];
  if (wanted == 0 && out == 0) return;
  wanted == out || wanted == 0 ? NetworkMain::SuhoSelect(sendsAway, 0) : NetworkMain::SuhoSelect(calls, wanted);
}
