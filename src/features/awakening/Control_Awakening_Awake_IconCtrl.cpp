#include "features/awakening/Control_Awakening_Awake_IconCtrl.h"

#include "core/Icons.h"
#include "engine/media/Particles.h"
#include "engine/scene/Tween.h"
#include "world/effects/Effects.h"

namespace {
constexpr Color dark{0.12f, 0.14f, 0.19f, 1};

// Each weapon has a colour of its own.
struct ClassLook {
  const char *picture, *opens;
  Color light;
};
const ClassLook& lookOf(int weapon) {
  static constexpr ClassLook all[] = {{"GyeongMaek_Complete_Pink", "UI_EFF_AwakeNode_Sword", {0.94f, 0.55f, 0.65f}},
                                      {"GyeongMaek_Complete_Green", "UI_EFF_AwakeNode_Knife", {0.56f, 0.87f, 0.53f}},
                                      {"GyeongMaek_Complete_Yellow", "UI_EFF_AwakeNode_Spear", {0.95f, 0.82f, 0.53f}},
                                      {"GyeongMaek_Complete_Black", "UI_EFF_AwakeNode_Claw", {0.73f, 0.77f, 0.86f}}};
  return all[size_t(std::clamp(weapon, 1, awakening::classes) - 1)];
}
int weaponOf(int page) {
  const auto* its = awakening::page(page);
  return its ? its->_i32HighGroup : 1;
}

// Each page has a tree of its own. All grow upwards.
struct Tree {
  float firstSide, narrows;  // row by row
};
constexpr Tree trees[] = {{-1, 24}, {-1, 0}, {1, 0}};

constexpr float onNode = 0.45f, onWeapon = 1.4f;
void burst(const char* effect, SceneObject& on, float size = 1) {
  GameMain::OutPoolEffect_UI(effect, on, {}, {}, {size, size, 1});
}
}  // namespace

void Awakening_NodeGroup_Icon::draw(int page, int nodeGroup, bool selected) {
  const auto& nodes = awakening::nodesOf(page, nodeGroup);
  const bool whole = awakening::isWhole(page, nodeGroup);
  _Text_Name = nodes.empty() ? "" : awakening::node(nodes[0])->_StepName;
  UIManager::SetTextColor(whole || selected ? enum_TextColor::White : enum_TextColor::Gray, _Text_Name);
  const ClassLook& look = lookOf(weaponOf(page));
  SR_Image_Node.look(look.picture);
  SR_Image_Node.shown(whole);
  _Image_Flower.shown(whole);
  _Obj_Selected.color(look.light);
  _Obj_Selected.shown(selected && !whole);
}

void AwakeningIcon::draw(int node, bool next) {
  const ClassLook& look = lookOf(awakening::node(node)->_i32HighGroup);
  _SR_BaseObj.look(look.picture);
  _SR_BaseObj.alpha(awakening::isOpen(node) ? 1 : 0.3f);
  _Obj_Opened.shown(awakening::isOpen(node));
  Tween::stopAll(_Obj_Ready.object());
  _Obj_Ready.object().localScale = {1, 1, 1};
  _Obj_Ready.color(look.light);
  _Obj_Ready.shown(next);
}
void AwakeningIcon::swell() {
  SceneObject& mark = _Obj_Ready.object();
  _Obj_Ready.show();
  tween(mark, 1, 1.3f, 0.5,
        [&mark](float size) {
          mark.localScale = {size, size, 1};
        })
      .ease(Ease::InOutSine)
      .loop(-1, true);
}

void Control_Awakening_Awake_IconCtrl::SetNode_For_Page(int page) {
  const auto* its = awakening::page(page);
  if (!its) return;
  const int next = awakening::table().GetNeedOpen_AwakenIndex_OnPage(page);
  const auto groups = its->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.keys();
  const auto* nextNode = awakening::node(next);
  const int chosen = nextNode                                                 ? nextNode->_i32StapGroup
                     : next == TextData_Awakening::AllOpen && !groups.empty() ? groups.back()
                                                                              : 0;
  const size_t flowers = std::min(groups.size(), list_GyeongMaekIcons.size()), inRow = flowers > 4 ? 2 : 1;
  const auto rows = float((flowers + inRow - 1) / inRow);
  const float row = std::min(190.0f, object().height() / rows);
  for (size_t i = 0; i < list_GyeongMaekIcons.size(); ++i) {
    list_GyeongMaekIcons[i].setActive(i < flowers);
    Branches[i].shown(i < flowers);
    if (i >= flowers) continue;
    list_GyeongMaekIcons[i].draw(page, groups[i], groups[i] == chosen);
    const auto& [firstSide, narrows] = trees[size_t(page) % std::size(trees)];
    const float side = i % 2 == 0 ? firstSide : -firstSide, inwards = narrows * float(i / inRow);
    const float height = (float(i / inRow) - (rows - 1) / 2) * row;
    list_GyeongMaekIcons[i].object().placement.position = {side * (167 - inwards), height};
    Placement& branch = Branches[i].object().placement;
    branch.position = {side * (62 - inwards / 2), height + 18};  // the flower stands above its name
    branch.size.x = 112 - inwards;
  }
  Trunk.object().placement.size.y = rows * row;
  nodes_ = awakening::nodesOf(page, chosen);
  for (size_t i = 0; i < List_GyeongMaekSubIcons.size(); ++i) {
    List_GyeongMaekSubIcons[i].setActive(i < nodes_.size());
    if (i < nodes_.size()) List_GyeongMaekSubIcons[i].draw(nodes_[i], nodes_[i] == next);
  }
  const Color light = lookOf(its->_i32HighGroup).light;
  _GObj_TreeComplete_Loop.object().need<Particles>().color = light;
  TreeLight.color(light.withAlpha(0.45f));
  _GObj_TreeComplete_Loop.shown(next == TextData_Awakening::AllOpen);
  Tween::stopAll(Image_Gyeongmaek_Whepone.object());
  Image_Gyeongmaek_Whepone.sprite(UIManager::GetJobIcon(PCJob_4725K(its->_i32HighGroup), 2).name);
  Image_Gyeongmaek_Whepone.color(!nodes_.empty() && awakening::isWhole(page, chosen) ? colors::white : dark);
}

AwakeningIcon* Control_Awakening_Awake_IconCtrl::iconOf(int node) {
  const size_t place = size_t(std::find(nodes_.begin(), nodes_.end(), node) - nodes_.begin());
  return place < std::min(nodes_.size(), List_GyeongMaekSubIcons.size()) ? &List_GyeongMaekSubIcons[place] : nullptr;
}
void Control_Awakening_Awake_IconCtrl::await(int node) {
  if (AwakeningIcon* icon = iconOf(node)) icon->swell();
}
void Control_Awakening_Awake_IconCtrl::flash(int node, bool success) {
  const char* const effect = success ? lookOf(awakening::node(node)->_i32HighGroup).opens : "UI_EFF_AwakeNode_Fail";
  if (AwakeningIcon* icon = iconOf(node)) {
    icon->draw(node, false);
    burst(effect, icon->object(), onNode);
  }
  burst(effect, Image_Gyeongmaek_Whepone.object(), onWeapon);
}
void Control_Awakening_Awake_IconCtrl::shine() {
  Image_Gyeongmaek_Whepone.color(colors::white);
  const char* const effect = lookOf(awakening::node(nodes_.at(0))->_i32HighGroup).opens;
  for (size_t i = 0; i < std::min(nodes_.size(), List_GyeongMaekSubIcons.size()); ++i)
    burst(effect, List_GyeongMaekSubIcons[i].object(), onNode);
  burst(effect, Image_Gyeongmaek_Whepone.object(), onWeapon);
}
void Control_Awakening_Awake_IconCtrl::open(int page, int nodeGroup) {
  const auto groups = awakening::page(page)->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.keys();
  for (size_t i = 0; i < std::min(groups.size(), list_GyeongMaekIcons.size()); ++i) {
    if (groups[i] != nodeGroup) continue;
    list_GyeongMaekIcons[i].draw(page, nodeGroup, false);
    SceneObject& flower = list_GyeongMaekIcons[i]._Image_Flower.object();
    tween(flower, 0, 1, 0.5, [&flower](float size) { flower.localScale = {size, size, 1}; }).ease(Ease::OutBack);
    burst(lookOf(weaponOf(page)).opens, list_GyeongMaekIcons[i].SR_Image_Node.object());
  }
}
void Control_Awakening_Awake_IconCtrl::fade(float seconds) {
  Image_Gyeongmaek_Whepone.color(colors::white);
  tween(Image_Gyeongmaek_Whepone.object(), 0, 1, seconds, [this](float t) {
    const auto between = [&](float from, float to) { return from + (to - from) * t; };
    Image_Gyeongmaek_Whepone.color({between(1, dark.r), between(1, dark.g), between(1, dark.b), 1});
  });
}
