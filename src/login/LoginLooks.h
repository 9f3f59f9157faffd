#pragma once
class Control;
class SceneObject;

// What the login's screens are drawn with where the content brings no pictures.
void drawLoginPictures();  // once
// These are drawn beside the frames when they are first seen, and show as soon as they are there.
void showHero(Control& body, int job, bool woman);
void hangLandscape(SceneObject& wall, int job);  // over all of it
