#pragma once

void drawOwnPictures();  // what shows before any content has come, and behind some screens later
