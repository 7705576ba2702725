#pragma once

#include "base/Ref.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class IUnit;

// Whom a cutscene moves from place to place walks or runs there, as fast as it takes him along.
class CutsceneWalk
{
public:
	void Start(IUnit& unit);
	void Stop(); // he stands

private:
	Flow<> Walk();

	Ref<IUnit> _unit;
	Flows _flows;
};

} // namespace rooftop
