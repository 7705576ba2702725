/*
 * Holds the squad as a list of members, each no more than a hero's id.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"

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
