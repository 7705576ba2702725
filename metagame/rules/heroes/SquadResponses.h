/*
 * Lists the outcomes of changing the squad and of selecting a hero.
 */
#pragma once

namespace rooftop {

enum class UpdateSquadResponse
{
	Success = 0,
	CharacterLocked = 1,
	SquadCantBeEmpty = 3,
	AlreadyAdded = 4,
};

enum class SelectSquadHeroResponse
{
	Success = 0,
	MemberNotExist = 1,
	Dead = 2,
	SquadDead = 3,
	AlreadySelected = 4,
};

} // namespace rooftop
