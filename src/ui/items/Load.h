#pragma once

class Widget;

// How full the bag is, or would be: 1 at the limit. Red from where the player is overloaded.
void showLoad(Widget& label, Widget& gauge, float part);
