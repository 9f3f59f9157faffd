#include "core/MapState.h"

State<OrderedMap<std::string, Ref<SceneObject>>> GameMain::Dic_WeatherEff = freshPerRun,
                                                 GameMain::dic_WeatherEff = Dic_WeatherEff;
State<OrderedMap<std::string, Ref<SceneObject>>> GameMain::dic_MapInfoControl = freshPerRun;
