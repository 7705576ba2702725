#pragma once

#include "base/ids/UnitId.h"

#include <string>
#include <vector>

namespace rooftop {

class IUnit;

// What heroes have spent of their skills' charges. Who is switched out, or changes his suit, finds it so in his next body, but
// for what has come back meanwhile.
class SpentCharges
{
public:
	void Keep(IUnit& hero); // as long as he still has his skills; ends his move
	void HandOn(IUnit& hero);

private:
	struct Spent
	{
		UnitId Hero;
		std::string Skill;
		float Charges;
		double Since; // when they began to come back
	};

	std::vector<Spent> _spent;
};

} // namespace rooftop
