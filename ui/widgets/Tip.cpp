/*
 * Fades a note through its canvas group, one fade at a time.
 */
#include "ui/widgets/Tip.h"

#include "engine/canvas/CanvasGroup.h"
#include "studio/tweens/TweenUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(Tip, ViewPart, CanvasGroup, Fade)

void Tip::Show()
{
	if (!_fade.IsActive())
		_fade = TweenUtility::StartFade(*CanvasGroup, Fade);
}

void Tip::WhenDisabled()
{
	_fade.Kill();
	// A fade killed midway would leave the note partly visible.
	CanvasGroup->Opacity = 0;
}

} // namespace rooftop
