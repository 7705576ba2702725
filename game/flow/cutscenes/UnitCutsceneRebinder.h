#pragma once

#include "game/flow/ICutsceneRebinder.h"
#include "game/flow/cutscenes/CutsceneProviders.h"

namespace rooftop {

// Has to do with somebody who lives in the city. Where nobody is there most kinds do nothing.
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
