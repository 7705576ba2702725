#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Vector2.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

enum class QTEButtonState
{
	Press = 0,
	Hold = 1,    // for a quarter of a second
	Release = 2,
};

struct QTEButtonViewModel : ComponentViewModelBase
{
	Property<bool> IsActiveTap;       // whether it can be hit now
	Property<SpriteAssetId> Icon;
	Property<Vector2> Position;       // on the canvas
	Property<float> Progress;         // 0 to 1
	Property<float> Visibility;       // 0 to 1
	ActionCommand Click;
	NotifyCommand<QTEButtonState> SetButtonState;
	NotifyCommand<bool> PlayCompleteAnimation; // whether it was hit

	SHOWN_WITH(ComponentViewModelBase, IsActiveTap, Icon, Position, (Progress, ProgressImage), Visibility,
		(PlayCompleteAnimation, PlayFinalAnimation))
};

// The buttons that must be hit in time. Each shows as long as it is listed.
struct QuickTimeEventsPopupViewModel : PopupViewModelBase
{
	Collection<std::shared_ptr<QTEButtonViewModel>> Buttons;

	SHOWN_WITH(PopupViewModelBase, Buttons)
};

} // namespace rooftop
