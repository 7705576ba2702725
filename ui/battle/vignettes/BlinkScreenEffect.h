#pragma once

#include "base/ids/SpriteAssetId.h"
#include "engine/scene/Component.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/vignettes/VignetteBlinkConfig.h"

namespace rooftop {

class Image;

// A blink with a picture of its own.
struct BlinkScreenEffectSettings : VignetteBlinkConfig
{
	SpriteAssetId Image;

	DESCRIBED(BlinkScreenEffectSettings)
};

// Flashes an image from one colour to another and back, once or again and again.
class BlinkScreenEffect : public Component
{
public:
	Ref<Image> BlinkBG;
	VignetteBlinkConfig Settings;

	void SetSettings(const BlinkScreenEffectSettings& settings);

	// A blink that runs goes on, unless the settings say that this one interrupts it.
	void Blink();
	void Stop();

	void WhenEnabled() override { ResetScreen(); }

	DESCRIBED(BlinkScreenEffect)

private:
	Flow<> Run();
	void ResetScreen();
	void ShowColor(float time);

	CoroutineContainer _blink; // goes on while the image is switched off
};

} // namespace rooftop
