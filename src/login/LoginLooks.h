#pragma once
#include <string>

class Control;
class SceneObject;
class Widget;

// What the login's screens are drawn with where the content brings no pictures.
void drawLoginPictures();  // once
// These are drawn beside the frames when they are first seen, and show as soon as they are there.
void showHero(Control& body, int job, bool woman);
void hangLandscape(SceneObject& wall, int job);  // over all of it
// A portrait or a background of a promotion by its name; those that the content lacks are drawn.
void showPromoted(Widget& portrait, const std::string& name, int way, bool woman);
void showWay(Widget& background, const std::string& name, int way);
