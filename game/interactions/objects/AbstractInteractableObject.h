/*
 * Holds what usable objects have in common: their settings, name, zone visit and actions. Labels
 * and the question whether an object can be used are left to the derived classes. The services
 * arrive through `Construct` and not through a constructor, so they are pointers that stay null
 * until then.
 */
#pragma once

#include "engine/scene/Component.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/InteractionActions.h"
#include "game/interactions/ZoneVisit.h"

#include <optional>

namespace rooftop {

class IPlayerProvider;
class SignalBus;

// A thing that the player can use while he stands in its trigger.
class AbstractInteractableObject : public Component, public IInteractableObject
{
public:
	Ref<SceneObject> IndicatorViewAnchor;
	List<Owned<IInteractionAction>> StartActions = Empty;
	List<Owned<IInteractionAction>> IdleActions = Empty;

	void Construct(SignalBus& signals, Container& services, IPlayerProvider& players);
	void WhenTriggerEntered(Collider& visitor) override;
	void WhenTriggerLeft(Collider& visitor) override;
	// A derived class that overrides this has to call it, or the visit goes on after the object
	// was disabled.
	void WhenDisabled() override { _visit->End(); }
	void WhenDestroyed() override { _idle.Cancel(); }

	const std::string& Name() const override { return _name; }
	void SetName(std::string name) override { _name = std::move(name); }
	Vector3 Position() const override;
	// `IndicatorViewAnchor` must be set, since it is dereferenced here.
	SceneObject& IndicatorAnchor() const override { return *IndicatorViewAnchor; }
	void SetPositionAndRotation(const Vector3& position, const Quaternion& rotation) override;

	Flow<> StartIdle() override;
	Flow<> StartInteraction() override;

	DESCRIBED(AbstractInteractableObject)

protected:
	SignalBus& Signals() const { return *_signals; }
	const IPlayerProvider& Players() const { return *_players; }

private:
	bool IsInZone(const IUnitBody& body) const;

	SignalBus* _signals = nullptr;
	IPlayerProvider* _players = nullptr;
	std::string _name;
	InteractionActions _startActions;
	InteractionActions _idleActions;
	CancellationSource _idle;
	// Optional because it can be built only in `Construct`, when the signals and players are
	// known.
	std::optional<ZoneVisit> _visit;
};

} // namespace rooftop
