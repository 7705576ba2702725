/*
 * Names the fields of the unit presets and their nested records for the description macros, and
 * adds rules to a few of them. Skill families have to be names of the kind "button".
 */
#include "game/units/UnitPreset.h"

#include "engine/assets/ContentRule.h"
#include "game/combat/CounterReactions.h"
#include "game/combat/WeaponPreset.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/units/Skin.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

// The bounds further down include 0 on purpose: a radius of 0 is the mark for keeping the
// template's, and a delay of 0 means no wait.
DESCRIBE(UnitStats, StaticStats, DynamicStats)
DESCRIBE(UnitSkillsEnabledStateConfig, CheckAnyAttribute, DisableSkillFamily, EnableSkillFamily)
RULE(UnitSkillsEnabledStateConfig, DisableSkillFamily, Names("button"))
RULE(UnitSkillsEnabledStateConfig, EnableSkillFamily, Names("button"))
DESCRIBE(UnitStandAnimationConfig, Idle, StandScale, StandRotation, StandPosition, StandRotationAxisOffset)
DESCRIBE(UnitPreset, Id, Name, Description, Skin, SkinSize, ShadowSize, ColliderRadius, Movement, Stats, Skills,
	CounterReactions, SkillsEnabledStateConfig, Weapons, BehaviourConfig, Styles, WinAnimations, TakeDamageSound, DeathSound,
	DeathEffect, DeathDelay, StandConfig, Height, BottomOffsetY, BlackoutDirection, IsInverted)
RULE(UnitPreset, ColliderRadius, AtLeast(0))
RULE(UnitPreset, DeathDelay, AtLeast(0))

} // namespace rooftop
