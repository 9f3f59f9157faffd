#include "features/companions/older/Control_SuhoGrow_Select.h"

#include "engine/scene/Follow.h"
#include "features/companions/Companions.h"
#include "features/companions/UICon_Companions.h"
#include "features/companions/older/SinSuIcon.h"
#include "world/characters/Persona.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

// --- a place

namespace {
constexpr Color rgba(int r, int g, int b, int a) {
  return {float(r) / 255, float(g) / 255, float(b) / 255, float(a) / 255};
}
struct Light {  // of a grade
  Color Ground_wave3, Side_Fire_Add, Side_Fire_Alp, late_Side_Fire_Alp;
  float ofMain, ofSub;  // how large it is
};
constexpr Light plain{
    rgba(128, 128, 128, 150), rgba(137, 137, 137, 100), rgba(123, 123, 123, 255), rgba(130, 130, 130, 40), 0.8f, 0.55f};
constexpr Light lights[] = {
    plain,
    plain,
    {rgba(25, 166, 0, 150), rgba(0, 255, 30, 125), rgba(0, 173, 40, 255), rgba(24, 164, 0, 40), 0.85f, 0.58f},
    {rgba(0, 36, 166, 255), rgba(0, 74, 255, 255), rgba(0, 99, 173, 255), rgba(0, 93, 164, 60), 0.9f, 0.63f},
    {rgba(188, 41, 0, 150), rgba(255, 35, 0, 35), rgba(164, 0, 0, 255), rgba(171, 0, 0, 40), 1, 0.7f},
    {rgba(226, 198, 0, 150), rgba(255, 201, 35, 255), rgba(164, 88, 0, 255), rgba(171, 146, 0, 40), 1, 0.7f}};
}  // namespace

void ListItem_Control_SuhoGrow_Select::Set(int i32SuhoId) { _SuhoIcon->show(older::beasts(), i32SuhoId); }
void ListItem_Control_SuhoGrow_Select::MakeSelectEffColor(int i32Grade) {
  const Light& its = i32Grade >= 0 && size_t(i32Grade) < std::size(lights) ? lights[i32Grade] : lights[1];
  const float scale = _sinsuType == SinsuType::ShowType ? its.ofMain : its.ofSub;
  UI_EFF_Suho_Slot_Outline.object().localScale = {scale, scale, scale};
  Ground_wave3.color(its.Ground_wave3);
  Side_Fire_Add.color(its.Side_Fire_Add);
  Side_Fire_Alp.color(its.Side_Fire_Alp);
  late_Side_Fire_Alp.color(its.late_Side_Fire_Alp);
}
void ListItem_Control_SuhoGrow_Select::OnRegistSuho(int beast) {
  OnClose_RegistEffectOff();
  MakeSelectEffColor(older::beasts().grade(beast));
  shining_ = start(RegistEffect());
}
void ListItem_Control_SuhoGrow_Select::OnClose_RegistEffectOff() {
  shining_.stop();
  UI_EFF_Suho_Slot_Outline.hide();
}
Routine ListItem_Control_SuhoGrow_Select::RegistEffect() {
  co_await seconds(0.1);
  UI_EFF_Suho_Slot_Outline.show();
  co_await seconds(4);
  UI_EFF_Suho_Slot_Outline.hide();
}
void ListItem_Control_SuhoGrow_Select::ClickListItem() {
  above<Control_SuhoGrow_Select>(*this).ClickListChange_New(*this);
}

// --- all of them

namespace {
SinSu_SummonInfo occupant(SinsuType type, size_t slot) {
  const auto* me = FieldObjectManage::me<Persona>();
  if (!me) return {};
  return type == SinsuType::ShowType ? me->Arr_summonSinSu[slot] : me->Arr_summonSinSu_NoneShow[slot];
}
}  // namespace

static constexpr auto isAnswered = [] { return !PlayerControl::UILockSet.contains(UILock::SinSuSelect); };
void Control_SuhoGrow_Select::onBuilt() {
  Beasts->clicked = [this](int) { OnCombineListItemClick(); };
  for (size_t i = 0; i < mainSlots; ++i) Main[i]._i32DataArr = i;
  for (size_t i = 0; i < subSlots; ++i) {
    Sub[i]._i32DataArr = i;
    Sub[i]._sinsuType = SinsuType::NoneShowType;
  }
  follow(*this, companions::changed, [this] {  // also while other news of his beasts come
    if (_E_State == enum_State::_Save && isAnswered()) SaveDataResult(0);
  });
}

std::vector<ListItem_Control_SuhoGrow_Select*> Control_SuhoGrow_Select::all() const {
  std::vector<ListItem_Control_SuhoGrow_Select*> rows;
  for (const auto* some : {&Main, &Sub})
    for (const auto& row : *some) rows.push_back(row.get());
  return rows;
}
int& Control_SuhoGrow_Select::chosen(const ListItem_Control_SuhoGrow_Select& row) {
  return row._sinsuType == SinsuType::ShowType ? UserSelectSuhoId_Main.at(row._i32DataArr)
                                               : UserSelectSuhoId_Sub.at(row._i32DataArr);
}
// Who has heard nothing of them from the server has the one beside him.
bool Control_SuhoGrow_Select::CheckListChangeAble(size_t slot, SinsuType type) {
  if (GameMain::DicSinSu_SoketHoldData.empty()) return type == SinsuType::ShowType && slot == 0;
  const std::vector<bool>* open = GameMain::DicSinSu_SoketHoldData.find(type);
  return open && slot < open->size() && (*open)[slot];
}
void Control_SuhoGrow_Select::SoketSetTest(std::vector<bool> main, std::vector<bool> sub) {
  main.resize(mainSlots);
  sub.resize(subSlots);
  GameMain::DicSinSu_SoketHoldData.set(SinsuType::ShowType, std::move(main));
  GameMain::DicSinSu_SoketHoldData.set(SinsuType::NoneShowType, std::move(sub));
}

void Control_SuhoGrow_Select::fill() {
  Beasts->Open();
  UserSelectSuhoIdDataSet();
  _E_State = enum_State::_Idle;
  UpdateUI();
}
void Control_SuhoGrow_Select::Close() {
  _E_State = enum_State::_Close;
  for (ListItem_Control_SuhoGrow_Select* row : all()) row->OnClose_RegistEffectOff();
  UICon::Close();
}
void Control_SuhoGrow_Select::UserSelectSuhoIdDataSet() {
  for (const ListItem_Control_SuhoGrow_Select* row : all())
    chosen(*row) = occupant(row->_sinsuType, row->_i32DataArr).iSinSuID;
}
void Control_SuhoGrow_Select::UpdateUI() {
  for (ListItem_Control_SuhoGrow_Select* row : all())
    row->Set(GameMain::dicSinSu_HoldData.contains(chosen(*row)) ? chosen(*row) : 0);
  OnCombineListItemClick();
}
void Control_SuhoGrow_Select::OnCombineListItemClick() {
  const int touched = Beasts->ClickedListItemKey;
  Log::log("OnCombineListItemClick - {}", touched);
  bool placed = false, any = false;
  for (ListItem_Control_SuhoGrow_Select* row : all()) {
    const bool open = CheckListChangeAble(row->_i32DataArr, row->_sinsuType);
    row->_Image_OFF.shown(!open);
    row->_Obj_ON.shown(open && GameMain::dicSinSu_HoldData.contains(touched));
    placed |= touched != 0 && chosen(*row) == touched;
    any |= chosen(*row) != 0;
  }
  usable(_Image_DeleteSolo, placed);
  usable(Button_RemoveAll, any);
  usable(Button_Auto, !GameMain::dicSinSu_HoldData.empty());
}

// --- who stands where

bool Control_SuhoGrow_Select::RemoveHoldData(int i32Datakey) {
  bool removed = false;
  for (const ListItem_Control_SuhoGrow_Select* row : all())
    if (i32Datakey != 0 && chosen(*row) == i32Datakey) {
      chosen(*row) = 0;
      removed = true;
    }
  return removed;
}
void Control_SuhoGrow_Select::ClickListChange_New(ListItem_Control_SuhoGrow_Select& row) {
  if (_E_State != enum_State::_Idle || !CheckListChangeAble(row._i32DataArr, row._sinsuType)) return;
  const int touched = Beasts->ClickedListItemKey;
  if (touched != 0 || chosen(row) == 0) {
    if (!GameMain::dicSinSu_HoldData.contains(touched)) return;
    RemoveHoldData(touched);
    chosen(row) = touched;
    row.OnRegistSuho(touched);
  }
  Beasts->OnClickClose();
  UpdateUI();
  // The server hears of the first place alone; sent again, whoever is there would go.
  const bool isFirst = &row == &Main[0];
  if (!isFirst && UserSelectSuhoId_Main[0] == occupant(SinsuType::ShowType, 0).iSinSuID) return;
  SaveData();
  Close();
  if (auto* screen = shown<UICon_Suho>()) screen->Close();
}
void Control_SuhoGrow_Select::ClickDelete() {
  if (!RemoveHoldData(Beasts->ClickedListItemKey)) return;
  Beasts->OnClickClose();
  UpdateUI();
}
void Control_SuhoGrow_Select::Click_RemoveAll() {
  UserSelectSuhoId_Main = {};
  UserSelectSuhoId_Sub = {};
  UpdateUI();
}

void Control_SuhoGrow_Select::Click_Auto() {
  if (_E_State != enum_State::_Idle) return;
  _E_State = enum_State::_AutoEquip;
  start(fills());
}
Routine Control_SuhoGrow_Select::fills() {
  co_await nextFrame;
  Click_RemoveAll();
  co_await realSeconds(0.2);
  std::vector<int> beasts = GameMain::dicSinSu_HoldData.keys();
  const auto strength = [](int beast) {
    return std::pair{older::beasts().grade(beast), GameMain::dicSinSu_HoldData.get(beast)._i32Starts};
  };
  std::stable_sort(beasts.begin(), beasts.end(), [&](int a, int b) { return strength(a) > strength(b); });
  size_t next = 0;
  for (ListItem_Control_SuhoGrow_Select* row : all()) {
    if (next >= beasts.size()) break;
    if (!CheckListChangeAble(row->_i32DataArr, row->_sinsuType)) continue;
    row->OnRegistSuho(beasts[next]);
    chosen(*row) = beasts[next++];
    UpdateUI();
    co_await seconds(0.3);
  }
  _E_State = enum_State::_Idle;
}

// --- the server

void Control_SuhoGrow_Select::OnClickSave() {
  if (_E_State != enum_State::_Idle) return;
  _E_State = enum_State::_Save;
  SaveData();
  start(hears());
}
// An answer that says yes has changed the beasts by then.
Routine Control_SuhoGrow_Select::hears() {
  co_await until(isAnswered);
  constexpr int refused = 1;
  if (_E_State == enum_State::_Save) SaveDataResult(refused);
}
// The beast that is out already goes, and so it does when nobody is to stand in its place.
void Control_SuhoGrow_Select::SaveData() {
  using companions::calls, companions::sendsAway;
  Log::log("서버에 전달");
  const int out = occupant(SinsuType::ShowType, 0).iSinSuID, wanted = UserSelectSuhoId_Main[0];
  wanted == out || wanted == 0 ? NetworkMain::SuhoSelect(sendsAway, 0) : NetworkMain::SuhoSelect(calls, wanted);
}
void Control_SuhoGrow_Select::SaveDataResult(int i32Result) {
  if (_E_State == enum_State::_Close) return;
  if (i32Result != 0 || _E_State == enum_State::_Save_ToClose) return Close();
  UserSelectSuhoIdDataSet();
  UpdateUI();
  if (_E_State == enum_State::_Save) _E_State = enum_State::_Idle;
}
