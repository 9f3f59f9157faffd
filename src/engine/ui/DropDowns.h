#pragma once
class Control;

// How far a drop-down's arrow has turned: 0 while its list is closed, 1 while it is open.
float turnedArrow(const Control& dropDown);
bool closeOpenList();  // false: none is open
