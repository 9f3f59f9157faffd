#pragma once
#include <string>
#include <string_view>

#include "engine/content/ContentPackage.h"
#include "engine/scene/SceneObject.h"

class View;

// Where a view's widgets stand: assets/layouts/<view>.json. The file's own object describes the view's node, its
// "children" what hangs below, in drawing order:
//   {"name": "Text_Title", "anchor": "top left", "at": [40, 24, 600, 48], "text": "…", "size": 36, "color": "#E3BA66"}
// "at" counts from the anchor inwards (x, y, width, height); with "wide" the second pair is the right margin and the
// height, with "tall" the width and the lower margin, with "stretch" all four are margins. docs: ARCHITECTURE.md lists
// the fields.
namespace Layouts {
void setFolder(std::string folder);
bool has(std::string_view view);
bool build(std::string_view view, SceneObject& root);  // false: no such file, or one that can't be read (logged)
void buildFrom(std::string_view json, SceneObject& root);
void readAhead();  // all of them, beside the frames: then a window that first opens has only to be made

// Places the declared widgets of a view that has no file, with a button for each operation.
void automatic(View& view);
}  // namespace Layouts

// What a package holds as a "template" of this name, made below `parent`; none where there is no such thing.
Ref<SceneObject> instantiate(const Package& package, const std::string& name, SceneObject* parent);

// "ClickMainTab:1" on a control: the nearest view above that knows the operation carries it out, once for each click,
// or for each change of a control that has a value. Without an argument of its own it is given that value.
void bindClick(SceneObject& node, std::string_view operation);
void carryOut(std::string_view operation, Control& control);
View* viewAbove(const SceneObject& from, std::string_view operation);  // who would; null: nobody
