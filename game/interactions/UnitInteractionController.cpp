/*
 * Makes a unit somebody whom the player can talk to. Its trigger zone reports visitors to a
 * `ZoneVisit`, which sends the signals, while two lists of actions play its idling and its talk.
 * `Construct` comes first, and a configuration must be set before a talk or, unless idling is
 * disabled, before `StartIdle`. Idling and talk have a cancellation source each; starting a talk
 * or closing the zone cancels both.
 */
#include "game/interactions/UnitInteractionController.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/scene/Scenes.h"
#include "game/analytics/IAnalytics.h"
#include "game/interactions/InteractionSignals.h"
#include "game/interactions/UnitInteractionConfiguration.h"
#include "game/movement/ITriggerCollisionDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"

namespace rooftop {

DESCRIBE(UnitInteractionConfiguration, StartActions, IdleActions)
DESCRIBE_DERIVED(UnitInteractionController, UnitComponent, IndicatorViewOffset, Label)

// --- Its zone

void UnitInteractionController::Construct(
	SignalBus& signals, Container& services, IPlayerProvider& players, IAnalytics& analytics)
{
	_signals = &signals;
	_services = &services;
	_analytics = &analytics;
	_zone = AddTriggerDetector(Unit(), "UnitInteractionController_CollisionDetector");
	_indicatorView = Scenes::Current().Create("InteractionIndicatorViewAnchor", &Unit().Body().Transform());
	_indicatorView->SetLocal({.Position = IndicatorViewOffset});
	// The visit asks the zone itself who is inside, because a player may spawn there or end a
	// skill there without a new entry.
	_visit.emplace(*this, [this](const IUnitBody& body) { return _zone->Contains(body); }, signals, players);
	_death = signals.Subscribe<UnitDeathSignal>([this] { SetInteractionState(false); }); // the unit's own
	SetInteractionState(false);
}

void UnitInteractionController::WhenEnabled()
{
	_entry = _zone->Entered().Subscribe([this](SceneObject& visitor) { _visit->Come(visitor); });
	_exit = _zone->Left().Subscribe([this](SceneObject& visitor) { _visit->Go(visitor); });
}

void UnitInteractionController::WhenDisabled()
{
	_entry.End();
	_exit.End();
	// Nobody hears the zone any more, so a visitor's leaving is told here.
	_visit->End();
}

void UnitInteractionController::WhenDestroyed()
{
	StopIdle();
	StopInteraction();
}

bool UnitInteractionController::IsInteractable() const { return _zone->IsActive(); }

void UnitInteractionController::SetInteractionState(bool isInteractable)
{
	// Opening a closed zone drops the old visitor without a leave signal; otherwise
	// `ZoneVisit::Enter` would take him for one it already knows and stay silent. Opening an open
	// zone keeps him.
	if (!isInteractable)
	{
		StopIdle();
		StopInteraction();
	}
	else if (!IsInteractable())
		_visit->Forget(); // who still stands there comes in anew
	_zone->SetActive(isInteractable);
	_signals->Tell(InteractableObjectStateChangedSignal{*this, isInteractable});
}

Vector3 UnitInteractionController::Position() const { return Object().Position(); }

void UnitInteractionController::SetPositionAndRotation(const Vector3& position, const Quaternion& rotation)
{
	Object().Place(position, rotation);
}

// --- Its talk

void UnitInteractionController::SetConfiguration(const UnitInteractionConfiguration& configuration)
{
	// Running flows hold the old actions themselves, so replacing the lists wouldn't stop them.
	StopIdle();
	StopInteraction();
	_configuration = &configuration;
	_idleActions = InteractionActions(configuration.IdleActions, *_services, Unit());
	_startActions = InteractionActions(configuration.StartActions, *_services, Unit());
}

void UnitInteractionController::SetUp(std::string name, const UnitInteractionConfiguration& configuration, float areaRadius)
{
	SetName(std::move(name));
	SetConfiguration(configuration);
	_zone->SetRadius(areaRadius);
	// This cancels idling, so it must come before `StartIdle`. The zone stays closed until
	// somebody opens it.
	SetInteractionState(false);
	Forget(StartIdle());
}

void UnitInteractionController::DisableIdleActions()
{
	// Makes each later `StartIdle` return at once.
	_disabledIdleActions = true;
	StopIdle();
}

void UnitInteractionController::StopIdle() { _idle.Cancel(); }
void UnitInteractionController::StopInteraction() { _interaction.Cancel(); }

Flow<> UnitInteractionController::StartIdle()
{
	if (_disabledIdleActions)
		co_return;
	AssertUtils::NotNull(_configuration, "_configuration");
	StopIdle();
	// `StopIdle` has just cancelled the old source, so the new loop needs a token from a fresh
	// one.
	_idle = CancellationSource();
	const CancellationToken cancellation = _idle.Token();
	co_await _idleActions.Loop(cancellation);
}

Flow<> UnitInteractionController::StartInteraction()
{
	AssertUtils::NotNull(_configuration, "_configuration");
	StopInteraction();
	// Idling doesn't resume by itself after the talk; somebody must call `StartIdle` again.
	StopIdle();
	IAnalytics& analytics = *_analytics; // the unit may be gone at the end
	const EventData who = {{"InteractableObjectName", _name}};
	analytics.SendProductEvent("ChatStarted", who);
	_interaction = CancellationSource();
	const CancellationToken cancellation = _interaction.Token();
	// `Play` ends quietly when it is cancelled, so a talk that was broken off reports
	// "ChatFinished" too. An error passes through and skips it.
	co_await _startActions.Play(cancellation);
	analytics.SendProductEvent("ChatFinished", who);
}

} // namespace rooftop
