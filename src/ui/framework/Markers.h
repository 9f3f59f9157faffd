#pragma once
#include "core/Hook.h"
#include "engine/ui/Control.h"
#include "ui/widgets/TextMotion.h"

// The shared marks on what is selected. There is one of each kind: it moves from target to target, and goes where there
// is none. On a row of a list it is the list's own, which follows the entry.
//   UIManager::Select_ListItem(&row.object());
namespace UIManager {
extern State<Ref<SceneObject>> Image_Select_Tab, Image_Select_ListItem, Image_Select_DogamItem,
    Image_Complete_DogamItem;
extern State<Ref<Control>> Image_ShowFuntion, Text_ShowFuntion;  // what a tap on the selected item will do
extern State<Ref<Scrolling_Text>> Select_ListItem_ScrollingText;

void Select_Tab(SceneObject* objTab);
void Select_ListItem(SceneObject* objTab);
void Select_ListItemT(SceneObject* objTab,
                      bool bLastSibling);  // the same mark; in front of the row's content or behind
void Select_DogamItem(SceneObject* objTab, bool bLastSibling);
void Complete_DogamItem(SceneObject* objTab, bool bLastSibling);
void Select_ShowFuntion(SceneObject* objTab);
bool CheckParent_Select_ListItem(const SceneObject& tran);  // is the row's mark there?
inline bool CheckParent_Select_ListItem_T(const SceneObject& tran) { return CheckParent_Select_ListItem(tran); }

// Lets the selected row's label run when it has more than so many characters; none: stops it.
void Select_ScrollingText(Control* tempText, int iLimitCnt);
}  // namespace UIManager

namespace ui {
Ref<SceneObject> markOn(SceneObject& row);  // a list row's own
void ShowFuntion();                         // the label follows the selected item
}  // namespace ui
