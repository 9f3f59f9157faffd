#pragma once
#include <string>

class SceneObject;

// What the login's screens are drawn with where the content brings no pictures.
void drawLoginPictures();  // once
// The name of a job's character, drawn when it is first asked for.
std::string heroPicture(int job, bool woman);
void hangLandscape(SceneObject& wall, int job);  // over all of it
