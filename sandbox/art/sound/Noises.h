#pragma once
#include "sandbox/art/sound/Wave.h"

// What has no note: air, water, earth, cloth and throats.
Wave whoosh(float seconds, float fromHz, float toHz, float sharpness, Chance& chance);
Wave grains(float seconds, float perSecond, float lowHz, float highHz, float grain,
            Chance& chance);  // paper, fire, rain
Wave bubbles(float seconds, float perSecond, float lowHz, float highHz, Chance& chance);
Wave thud(float hz, float seconds, float cloth, Chance& chance);
Wave growl(float hz, float seconds, float fall, Chance& chance);  // falls by so many semitones
Wave creak(float seconds, float fromHz, float toHz, Chance& chance);
Wave bird(Chance& chance);

// These go on and on: their ends are made to overlap.
Wave wind(float seconds, float hz, Chance& chance);
Wave around(const Wave& sound, float overlap);  // so much shorter, and its end goes over into its beginning
