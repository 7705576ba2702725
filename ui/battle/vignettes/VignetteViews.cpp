/*
 * Puts the values of two view models on the canvas. Binding passes values and commands to the
 * setters; one pair switches panels on and off, the other pair only exchanges what the panels
 * show. The popup has no such state and starts a blink for each command.
 */
#include "ui/battle/vignettes/VignetteViews.h"

#include "engine/rendering/Material.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(CharacterVignetteMaterialSettings, Material, BackImage, BackImageColor)
DESCRIBE_DERIVED(CharacterVignetteView, ViewBase, BlinkPanelRoot, BlinkPanel, MaterialPanelRoot, MaterialImage)
DESCRIBE_DERIVED(VignettePopupView, ViewBase, Effect)

void CharacterVignetteView::SetIsActiveMaterial(bool isActive) { MaterialPanelRoot->SetActive(isActive); }

void CharacterVignetteView::SetIsActiveBlink(bool isActive)
{
	BlinkPanelRoot->SetActive(isActive);
	// Set before `Blink` runs, so that a blink that starts here repeats.
	BlinkPanel->Settings.Loop = isActive; // the last blink may end
	if (isActive)
		BlinkPanel->Blink();
}

void CharacterVignetteView::SetBlink(const std::shared_ptr<const BlinkScreenEffectSettings>& settings)
{
	if (settings)
		BlinkPanel->SetSettings(*settings);
}

void CharacterVignetteView::SetMaterial(const std::shared_ptr<const CharacterVignetteMaterialSettings>& settings)
{
	// Null keeps the last picture; hiding it is the task of `SetIsActiveMaterial`.
	if (!settings)
		return;
	MaterialImage->Material = settings->Material;
	MaterialImage->Sprite = settings->BackImage;
	MaterialImage->Color = settings->BackImageColor;
}

void VignettePopupView::Blink(const VignetteBlinkConfig& config)
{
	Effect->Settings = config;
	Effect->Blink();
}

} // namespace rooftop
