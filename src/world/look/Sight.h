#pragma once
// From where all that stands on the map is drawn. The field's cameras never turn; whoever brings another one sets this
// when it starts.
struct Sight {
  float yaw = 45, tilt = 40;  // degrees
  float unit = 64;            // pixels of one unit of the world, on a screen of 900 lines
};
