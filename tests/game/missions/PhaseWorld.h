/*
 * Builds one phase from a config, starts its preparation and notes when it completes.
 */
#pragma once

#include "engine/flow/Flows.h"
#include "game/missions/IPhase.h"
#include "game/missions/IPhaseFactory.h"
#include "tests/game/units/UnitWorld.h"

namespace rooftop {

// One phase of a mission, and real units.
struct PhaseWorld : UnitWorld
{
	template<class Config>
	void Begin(std::shared_ptr<Config> config)
	{
		Phase = Get<IPhaseFactory>().Build(std::move(config));
		Running.Start(Phase->Prepare());
		// Completion also exits the phase, so tests only call Enter. Beginning anew replaces the
		// subscription, and IsOver then speaks of the new phase.
		_end = Phase->OnComplete.Subscribe([this] {
			Phase->Exit();
			IsOver = true;
		});
		IsOver = false;
	}

	std::shared_ptr<IPhase> Phase;
	bool IsOver = false;
	Flows Running;

private:
	Subscription _end;
};

} // namespace rooftop
