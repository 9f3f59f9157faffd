#include "engine/ui/Authored.h"

#include "core/components/Panel_Main.h"
#include "core/components/Rotate.h"
#include "core/components/UIManager_Update.h"

// Layouts put these on their objects.
AUTHORED(Panel_Main)
AUTHORED(Rotate)
AUTHORED(UIManager_Update)
