#include "core/GameOption.h"

State<GameOption> GameMain::gameOption = freshPerRun;
