/*
 * Declares a highlighter that listens for hits between `Enable` and `Disable`, and keeps a single
 * countdown that each new hit by the player starts again.
 */
#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "game/camera/IEnemiesCombatHighlighter.h"

namespace rooftop {

class IGameSettingsConfiguration;
class IUnit;
class SignalBus;

class EnemiesCombatHighlighter final : public IEnemiesCombatHighlighter
{
public:
	EnemiesCombatHighlighter(SignalBus& signals, const IGameSettingsConfiguration& settings)
		: _signals(signals), _settings(settings) {}

	void Enable() override;
	void Disable() override;

private:
	Flow<> HighlightLater(Ref<IUnit> enemy);

	// Held by reference, so both must outlive this object.
	SignalBus& _signals;
	const IGameSettingsConfiguration& _settings;
	Subscription _hits;
	Flows _calm; // waits for a pause after the last hit
};

} // namespace rooftop
