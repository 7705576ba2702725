/*
 * Passes the state of two buttons on to the scene: being enabled switches the whole object, being
 * highlighted goes to the animation.
 */
#include "ui/battle/ProgressionButtonView.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/ProgressionButtonAnimation.h"

namespace rooftop {

DESCRIBE_DERIVED(ProgressionButtonView, ViewBase, ButtonAnimation, IconImage, GlowImage)
DESCRIBE_DERIVED(BattlePassButtonView, ViewBase, ButtonAnimation)

void ProgressionButtonView::SetIsEnabled(bool isEnabled) { Object().SetActive(isEnabled); }
// The animation stops when it is told to begin while running, so repeating true here does not
// simply keep it going.
void ProgressionButtonView::SetIsHighlighted(bool isHighlighted) { ButtonAnimation->SetPunchAnimation(isHighlighted); }

void BattlePassButtonView::SetIsEnabled(bool isEnabled) { Object().SetActive(isEnabled); }
void BattlePassButtonView::SetIsHighlighted(bool isHighlighted) { ButtonAnimation->SetPunchAnimation(isHighlighted); }

} // namespace rooftop
