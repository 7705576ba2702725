/*
 * Shows a text notification when the player comes into the trigger on foot. One task covers the
 * check, the message and a pause after it, and no second one starts while it is pending. A feature
 * flag, read once in `Construct`, switches the collider and thereby the whole hint.
 */
#include "game/interactions/objects/InteractionHintObject.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/BodyContact.h"
#include "game/signals/NotificationSignals.h"
#include "game/units/IUnit.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"

namespace rooftop {

DESCRIBE_DERIVED(InteractionHintObject, Component, NotificationConfig)

void InteractionHintObject::Construct(SignalBus& signals, const IGameFeaturesConfiguration& features)
{
	_signals = &signals;
	Object().Find<Collider>()->SetEnabled(features.Get().IsInteractionHintEnabled);
}

void InteractionHintObject::WhenTriggerEntered(Collider& visitor)
{
	IUnit* player = FindPlayer(visitor.Object());
	if (player && !_showNotification.IsPending())
		_showNotification = Flows().Start(ShowNotification(*player));
}

Flow<> InteractionHintObject::ShowNotification(Ref<IUnit> player)
{
	// A named local lives in the coroutine's frame, so it stays valid during the wait below.
	const std::function<bool(const IUnitBody&)> isInside = [this](const IUnitBody& body) {
		return IsTouching(body, *Object().Find<Collider>());
	};
	const bool hasCome = co_await ComesOnFoot(player, isInside);
	if (!hasCome)
		co_return;
	_signals->Tell(ShowTextNotificationSignal{NotificationConfig});
	// Keeps the task pending after the message, so that stepping out and in again within five
	// seconds doesn't repeat it.
	co_await Seconds(5);
}

} // namespace rooftop
