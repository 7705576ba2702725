#pragma once

#include "base/ids/UnitId.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"
#include "engine/localisation/LocalizedString.h"
#include "game/audio/SoundKey.h"
#include "game/movement/MovementStats.h"
#include "game/skills/SkillModel.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/UnitAnimationsStyle.h"
#include "game/units/UnitAttribute.h"
#include "metagame/core/Stat.h"

namespace rooftop {

struct EffectPreset;
struct EnemyBehaviourConfig;
struct Skin;
struct UnitCounterReactionsConfig;
struct WeaponPreset;

// The numbers of a kind of unit, by the names in `StatsUtility`. What isn't named is 0.
struct UnitStats
{
	List<Stat> StaticStats = Empty;
	List<Stat> DynamicStats = Empty; // the stats of the unit's level replace them

	DESCRIBED(UnitStats)
};

// One family of skills takes the place of another while the unit has any of the attributes.
struct UnitSkillsEnabledStateConfig
{
	List<UnitAttribute> CheckAnyAttribute = Empty;
	std::string DisableSkillFamily;
	std::string EnableSkillFamily;

	DESCRIBED(UnitSkillsEnabledStateConfig)
};

// How a hero stands on the screens of the heroes.
struct UnitStandAnimationConfig
{
	int Idle = 0;
	Vector3 StandScale = Vector3::One;
	Vector3 StandRotation; // degrees
	Vector3 StandPosition;
	float StandRotationAxisOffset = 0;

	DESCRIBED(UnitStandAnimationConfig)
};

// A kind of unit: the hero Korvex, a thug, a passer-by. One more needs no code, only a preset in content/.
struct UnitPreset
{
	UnitId Id;
	LocalizedString Name;
	LocalizedString Description;

	std::shared_ptr<const rooftop::Skin> Skin; // heroes wear the one that the player chose
	Vector3 SkinSize;                          // added to a scale of 1
	Vector3 ShadowSize;                        // added to a scale of 1, too
	float ColliderRadius = 0;                  // 0 keeps the radius of the template

	MovementStats Movement;
	UnitStats Stats;
	SkillsList Skills;
	std::shared_ptr<const UnitCounterReactionsConfig> CounterReactions;
	UnitSkillsEnabledStateConfig SkillsEnabledStateConfig;
	List<std::shared_ptr<const WeaponPreset>> Weapons = Empty; // the last one is in its hands
	std::shared_ptr<const EnemyBehaviourConfig> BehaviourConfig; // only for enemies

	UnitAnimationsStyles Styles;
	List<AnimatorTriggerInfo> WinAnimations = Empty; // a random one of them plays

	SoundKey TakeDamageSound;
	SoundKey DeathSound;
	std::shared_ptr<const EffectPreset> DeathEffect; // without one an enemy flickers and vanishes
	float DeathDelay = 0;                            // seconds until the effect

	// For the screens of the heroes, where those whom the player lacks are dark.
	UnitStandAnimationConfig StandConfig;
	float Height = 0;
	float BottomOffsetY = 0;
	Vector3 BlackoutDirection;
	bool IsInverted = false;

	DESCRIBED(UnitPreset)
};

} // namespace rooftop
