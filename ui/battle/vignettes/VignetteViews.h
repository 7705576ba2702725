/*
 * Declares the views for effects around or over the screen, and the settings of a picture there.
 * The character's view has a blink panel and a material panel, switched separately by two flags of
 * its view model. The popup's view has a single effect, driven by a command.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/battle/vignettes/BlinkScreenEffect.h"
#include "ui/battle/vignettes/CharacterVignetteViewModel.h"
#include "ui/battle/vignettes/VignettePopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

struct Material;

// What covers the screen's edges, as a hero's ability wants it.
struct CharacterVignetteMaterialSettings
{
	std::shared_ptr<const rooftop::Material> Material;
	SpriteAssetId BackImage;
	Color BackImageColor;

	DESCRIBED(CharacterVignetteMaterialSettings)
};

class CharacterVignetteView : public View<CharacterVignetteView, CharacterVignetteViewModel>
{
public:
	Ref<SceneObject> BlinkPanelRoot;
	Ref<BlinkScreenEffect> BlinkPanel;
	Ref<SceneObject> MaterialPanelRoot;
	Ref<Image> MaterialImage;

	// The view model's list decides these names: `(BlinkScreenEffectSettings, Blink)` looks for
	// `SetBlink`, and without it or a part `Blink` the binding doesn't compile.
	void SetIsActiveMaterial(bool isActive);
	void SetIsActiveBlink(bool isActive);
	void SetBlink(const std::shared_ptr<const BlinkScreenEffectSettings>& settings);
	void SetMaterial(const std::shared_ptr<const CharacterVignetteMaterialSettings>& settings);

	DESCRIBED(CharacterVignetteView)
};

class VignettePopupView : public View<VignettePopupView, VignettePopupViewModel>
{
public:
	Ref<BlinkScreenEffect> Effect;

	void Blink(const VignetteBlinkConfig& config);

	DESCRIBED(VignettePopupView)
};

} // namespace rooftop
