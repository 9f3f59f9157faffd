#include "core/MapState.h"

State<OrderedMap<std::string, Ref<SceneObject>>> GameMain::dic_WeatherEff = freshPerRun;
State<OrderedMap<std::string, Ref<SceneObject>>> GameMain::dic_MapInfoControl = freshPerRun;
