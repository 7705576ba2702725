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

	SystemLanguage Language{};
	void SetIsSelected(bool isSelected) { ButtonImage->Sprite = isSelected ? EnableImage : DisableImage; }

	void WhenCreated() override;

	DESCRIBED(SetLanguageButtonView)

private:
	void TrySelect() { ViewModel()->Select.Execute(Language); }
};

} // namespace rooftop
