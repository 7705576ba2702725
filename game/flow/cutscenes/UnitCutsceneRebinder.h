#pragma once

#include "game/flow/ICutsceneRebinder.h"
#include "game/flow/cutscenes/CutsceneProviders.h"

namespace rooftop {

// What a cutscene does with a unit of the game. Most kinds do nothing if that unit isn't there.
class UnitCutsceneRebinder : public ICutsceneRebinder
{
public:
	Owned<ICutsceneUnitProvider> UnitProvider;

	void Prepare(Container& services) override { UnitProvider->Prepare(services); }

	DESCRIBED(UnitCutsceneRebinder)

protected:
	IUnit* Unit() const { return UnitProvider->Unit(); }
};

} // namespace rooftop
