/*
 * Declares reactions that do one thing each, so that a sequence can mix them with animated ones.
 * Their settings come from the data that each was begun with.
 */
#pragma once

#include "game/combat/reactions/UnitReaction.h"

// What is done to a unit between its falls and blows.

namespace rooftop {

class WaitForSecondsReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	Flow<> Run() override;
};

class SetGravityReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	Flow<> Run() override;
};

class ChangeAttributeReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	Flow<> Run() override;
};

class PassiveSkillReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	Flow<> Run() override;
};

// Lasts as long as the skill it adds, and fails if that isn't completed.
class ActiveSkillReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	Flow<> Run() override;
	void CleanUp() override;
};

// Succeeds even if the unit keeps its weapon, so a sequence goes on.
class DropWeaponReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	Flow<> Run() override;
};

} // namespace rooftop
