/*
 * Lists the fields of the bubble settings for the record system and demands the bubble's template.
 */
#include "game/interactions/InteractableObjectSettings.h"

#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(InteractableObjectSettings, BubbleIndicator, BubbleIndicatorOffset, BubbleShowDistance, BubbleIcon)
RULE(InteractableObjectSettings, BubbleIndicator, Needed())

} // namespace rooftop
