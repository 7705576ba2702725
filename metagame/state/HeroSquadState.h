#pragma once

#include "base/Describe.h"
#include "base/ids/CharacterId.h"

namespace rooftop {

struct HeroSquadMemberState
{
	rooftop::CharacterId CharacterId;

	DESCRIBED(HeroSquadMemberState)
};

struct HeroSquadState
{
	List<Owned<HeroSquadMemberState>> Members = Empty;

	DESCRIBED(HeroSquadState)
};

} // namespace rooftop
