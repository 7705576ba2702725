/*
 * Shows one language as a button whose picture tells whether it is the chosen one.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "ui/core/View.h"
#include "ui/popups/SetLanguageButtonViewModel.h"

namespace rooftop {

class SetLanguageButtonView : public View<SetLanguageButtonView, SetLanguageButtonViewModel>
{
public:
	Ref<Label> LanguageNameLabel;
	Ref<Button> SelectBtn;
	Ref<Image> ButtonImage;
	SpriteAssetId EnableImage; // of the chosen language's button
	SpriteAssetId DisableImage;

	// Changes only the picture: the button of the chosen language can still be pressed and
	// executes Select again.
	void SetIsSelected(bool isSelected) { ButtonImage->Sprite = isSelected ? EnableImage : DisableImage; }

	DESCRIBED(SetLanguageButtonView)

protected:
	void OnBind() override;
};

} // namespace rooftop
