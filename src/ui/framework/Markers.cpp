#include "ui/framework/Markers.h"

#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Looks.h"
#include "ui/framework/UIManager.h"
#include "ui/lists/RecyclingList.h"
#include "world/effects/Effects.h"

namespace UIManager {
State<Ref<SceneObject>> Image_Select_Tab = freshPerRun, Image_Select_ListItem = freshPerRun,
                        Image_Select_DogamItem = freshPerRun, Image_Complete_DogamItem = freshPerRun;
State<Ref<Control>> Image_ShowFuntion = freshPerRun, Text_ShowFuntion = freshPerRun;
State<Ref<Scrolling_Text>> Select_ListItem_ScrollingText = freshPerRun;
}  // namespace UIManager

namespace {
enum class MarkerKind { ListRow = 0, Tab = 1, BookEntry = 3, Function = 4, BookEntryDone = 5 };  // as their effects

Ref<SceneObject> drawnMarker(MarkerKind kind, SceneObject& parent) {
  Looks::define("marker", {{1, 0.85f, 0.45f, 0.10f}, {1, 0.95f, 0.80f, 1}, 12, 5});
  Looks::define("marker.done", {{0.2f, 0.8f, 0.4f, 0.10f}, {0.35f, 0.85f, 0.5f, 1}, 12, 4});
  Looks::define("marker.action", {{0.05f, 0.07f, 0.11f, 0.94f}, {}, 8, 0});
  SceneObject& marker = SceneObject::create("Marker", &parent);
  marker.need<Control>().look = kind == MarkerKind::BookEntryDone ? "marker.done"
                                : kind == MarkerKind::Function    ? "marker.action"
                                                                  : "marker";
  if (kind == MarkerKind::Function) {
    SceneObject& text = SceneObject::create("Text", &marker);
    text.need<Control>().style.align = Align::Center;
    text.stretch();
  } else {
    GameMain::OutPoolEffect_UI_ListItem(int(kind), marker);
  }
  return marker;
}

// How far it reaches beyond its target; below 0: how far it stays inside.
struct Reach {
  float x, y;
};
constexpr Reach around{10, 10}, bookEntry{-45, -80}, exactly{0, 0};

// A target that was destroyed has taken its mark along: then there is a new one.
void place(Ref<SceneObject>& marker, MarkerKind kind, SceneObject& target, Reach reach, bool inFront) {
  if (!marker) marker = drawnMarker(kind, target);
  if (!marker) return;
  marker->setParent(&target, false);
  marker->tag = LayoutGroup::overlay;
  marker->localScale = {1, 1, 1};
  marker->placement.anchorMin = {0, 0};
  marker->placement.anchorMax = {1, 1};
  marker->setOffsets({-reach.x, -reach.y}, {reach.x, reach.y});
  marker->show();
  inFront ? marker->setLastSibling() : marker->setFirstSibling();
}

void park(Ref<SceneObject>& marker) {
  if (!marker) return;
  marker->hide();
  marker->setParent(&UIManager::instance->object(), false);
}

State<Ref<RecyclingList>> markedList = freshPerRun;
// True when the target is a list's row: the list marks it.
bool markedByList(SceneObject* target) {
  const Ref<ListItem> row = target ? target->get<ListItem>() : nullptr;
  const Ref<RecyclingList> list = row ? target->getAbove<RecyclingList>() : nullptr;
  if (markedList && markedList != list) markedList->choose({});
  markedList = list;
  if (list) list->choose(row->key());
  return bool(list);
}

void giveBack(Ref<SceneObject>& marker) {
  const Ref<SceneObject> former = std::exchange(marker, nullptr);
  if (!former) return;
  former->hide();
  former->destroy();
}
}  // namespace

Ref<SceneObject> ui::markOn(SceneObject& row) {
  Ref<SceneObject> marker;
  place(marker, MarkerKind::ListRow, row, exactly, true);
  return marker;
}

void UIManager::Select_Tab(SceneObject* objTab) {
  if (Image_Select_Tab) Image_Select_Tab->hide();  // it starts anew
  objTab ? place(Image_Select_Tab, MarkerKind::Tab, *objTab, around, false) : park(Image_Select_Tab);
}
void UIManager::Select_ListItem(SceneObject* objTab) {
  if (markedByList(objTab) || !objTab)
    giveBack(Image_Select_ListItem);
  else
    place(Image_Select_ListItem, MarkerKind::ListRow, *objTab, around, true);
  if (objTab) ui::ShowFuntion();
}
void UIManager::Select_ListItemT(SceneObject* objTab, bool bLastSibling) {
  objTab && !markedByList(objTab) ? place(Image_Select_ListItem, MarkerKind::ListRow, *objTab, around, bLastSibling)
                                  : park(Image_Select_ListItem);
}
void UIManager::Select_DogamItem(SceneObject* objTab, bool bLastSibling) {
  objTab ? place(Image_Select_DogamItem, MarkerKind::BookEntry, *objTab, bookEntry, bLastSibling)
         : park(Image_Select_DogamItem);
}
void UIManager::Complete_DogamItem(SceneObject* objTab, bool bLastSibling) {
  objTab ? place(Image_Complete_DogamItem, MarkerKind::BookEntryDone, *objTab, bookEntry, bLastSibling)
         : park(Image_Complete_DogamItem);
}
void UIManager::Select_ShowFuntion(SceneObject* objTab) {
  Ref<SceneObject> marker = Image_ShowFuntion ? &Image_ShowFuntion->object() : nullptr;
  if (!objTab) {
    Image_ShowFuntion = Text_ShowFuntion = nullptr;
    return giveBack(marker);
  }
  place(marker, MarkerKind::Function, *objTab, exactly, true);
  if (!marker) return;
  Image_ShowFuntion = marker->need<Control>();
  if (const Ref<SceneObject> text = marker->child("Text")) Text_ShowFuntion = text->need<Control>();
}

bool UIManager::CheckParent_Select_ListItem(const SceneObject& tran) {
  if (Image_Select_ListItem && Image_Select_ListItem->parent() == &tran) return true;
  const Ref<ListItem> row = tran.get<ListItem>();
  return row && markedList && tran.getAbove<RecyclingList>() == markedList && markedList->chosen() == row->key();
}

void UIManager::Select_ScrollingText(Control* tempText, int iLimitCnt) {
  if (!Select_ListItem_ScrollingText) Select_ListItem_ScrollingText = instance->object().need<Scrolling_Text>();
  tempText ? Select_ListItem_ScrollingText->Start_Scrolling(tempText, iLimitCnt)
           : Select_ListItem_ScrollingText->End_Scrolling();
}
