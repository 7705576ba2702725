#pragma once

#include "ui/battle/marks/InteractionsPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class LocalizedLabel;
class Rectangle;

// Shows one button, which makes room while a loot box has one, too.
class InteractionsPopupView : public View<InteractionsPopupView, InteractionsPopupViewModel>
{
public:
	Ref<SceneObject> Root;
	Ref<rooftop::Button> Button;
	Ref<Rectangle> ButtonRectTransform;
	Ref<LocalizedLabel> ButtonLabel;
	Ref<SceneObject> UnavailableImage;
	float YOffset = 0;

	void SetActiveButton(bool isActive);
	void MoveVertical(bool isDown);

	DESCRIBED(InteractionsPopupView)

protected:
	void OnBind() override;
};

} // namespace rooftop
