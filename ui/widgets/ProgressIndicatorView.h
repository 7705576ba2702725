#pragma once

#include "engine/flow/Flow.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class AnimationPlayer;
class Label;

// How many of all there are the player has found: "3/12".
class ProgressIndicatorView : public ViewPart
{
public:
	Ref<Label> Text;
	Ref<AnimationPlayer> Animation;

	bool IsVisible() const;
	void SetIsVisible(bool isVisible);

	// Counts one more. For a moment the old number still shows.
	void IncreaseProgressIndicator(int totalOpen, int total);

	DESCRIBED(ProgressIndicatorView)

private:
	Flow<> Count(int totalOpen, int total);
};

} // namespace rooftop
