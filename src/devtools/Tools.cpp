#include "devtools/Tools.h"

#include "devtools/ControlViews.h"
#include "devtools/ingame/UIManager_Debuing.h"
#include "startup/BuildSettings.h"

bool devtools::allowed() { return !BuildSettings::current().developerServers.empty(); }

void devtools::install() {
  if (!allowed()) return;
  ControlViews::install();
  UIManager_Debuing::install();
}
