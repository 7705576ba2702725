#pragma once

#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class CanvasGroup;

// A note that fades in, stays a while and fades out again.
class Tip : public ViewPart
{
public:
	Ref<rooftop::CanvasGroup> CanvasGroup;
	FadeAnimationConfig Fade;

	// Does nothing while the note is still there.
	void Show();

	void WhenDisabled() override;

	DESCRIBED(Tip)

private:
	Sequence _fade;
};

} // namespace rooftop
