/*
 * Fills the interaction controller on a unit's body with the authored name, configuration and
 * radius, then switches it on and starts its idle flow.
 */
#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/UnitInteractionConfiguration.h"
#include "game/interactions/UnitInteractionController.h"
#include "game/missions/places/ISpawnBehaviour.h"
#include "game/movement/ITriggerCollisionDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"

namespace rooftop {

// Lets the player talk to the unit.
struct TalkSpawnBehaviour final : ISpawnBehaviour
{
	std::string Name; // for analytics
	float InteractionAreaRadius = 0;
	UnitInteractionConfiguration Interaction;

	void Apply(IUnit& unit) const override
	{
		// The unit's body must carry this controller, because the result is used at once.
		auto& talk = *unit.Body().Transform().Find<UnitInteractionController>();
		talk.SetName(Name);
		talk.SetConfiguration(Interaction);
		talk.Zone().SetRadius(InteractionAreaRadius);
		// Follows the settings, so the interaction goes on with its name, configuration and zone
		// already in place. The idle flow comes last and isn't waited for.
		talk.SetInteractionState(true);
		Forget(talk.StartIdle());
	}

	DESCRIBED(TalkSpawnBehaviour)
};
DESCRIBE_DERIVED(TalkSpawnBehaviour, ISpawnBehaviour, Name, InteractionAreaRadius, Interaction)

} // namespace rooftop
