/*
 * Holds the texts that name stats, so that code and content meet at one spelling. Two structs part
 * the stats that change in play from those fixed for a kind of unit, and `AllStats` joins them for
 * the check of the content. Nothing ties that array to the structs: a new constant has to be
 * entered there by hand. The constants are plain `const char*`, so `==` between two of them
 * compares addresses; compare them as `std::string_view` to compare the texts.
 */
#pragma once

namespace rooftop {

// The stats that skills, buffs and levels change. Content and the configuration name them by these texts.
struct StatsUtility
{
	// A constant can be renamed along with its uses in code, but a changed text no longer matches
	// the content that has the old one.
	static constexpr const char* GroundHitDuration = "groundHitDuration";
	static constexpr const char* BaseHealth = "baseHealth";
	static constexpr const char* BaseDamage = "baseDamage";
	// Begins with the whole text of `BaseDamage`, so names have to be compared in full and not by
	// their beginning.
	static constexpr const char* BaseDamageMultiplier = "baseDamageMultiplier";
	// The text has no `Health` in it, unlike the constant. Search the content for the text.
	static constexpr const char* AttackPowerHealthBonusScaler = "attackPowerBonusScaler";
	static constexpr const char* AttackPowerComboBonusScaler = "attackPowerComboBonusScaler";
	static constexpr const char* AirLaunchBonusAttack = "airLaunchBonusAttack";
	// Here the text has an `On` that the constant lacks.
	static constexpr const char* KnockOffThrowSkill = "knockOffOnThrowSkill";
	// From here to the end of this struct, the texts are in capitals with underscores, unlike the
	// camel case above. A text can't be derived from its constant by one rule, so copy it as it
	// stands.
	static constexpr const char* ScaleShockingDuration = "SCALE_SHOCKING_DURATION";
	static constexpr const char* StunResistanceFactor = "STUN_RESISTANCE_FACTOR";
	static constexpr const char* WebDisableResistanceFactor = "WEB_DISABLE_RESISTANCE_FACTOR";
	static constexpr const char* StormRange = "STORM_RANGE";
	static constexpr const char* SkillChargeCooldown = "SKILL_CHARGE_COOLDOWN";
	// This text and the next are the same up to `DAMAGE_`; only the ending tells them apart.
	static constexpr const char* ZovozizadFuryWhirlwindDamageMultiplier = "ZOVOZIZAD_FURY_WHIRLWIND_DAMAGE_MULTIPLIER";
	static constexpr const char* ZovozizadFuryWhirlwindDamageElectricClaws = "ZOVOZIZAD_FURY_WHIRLWIND_DAMAGE_ELECTRIC_CLAWS";
	// The `GADGET_` texts put the gadget before the stat. That keeps like endings apart:
	// `MAX_CHARGES` occurs for the web shot, the stun turret and the brass knuckles.
	static constexpr const char* GadgetWebShotMaxCharges = "GADGET_WEB_SHOT_MAX_CHARGES";
	static constexpr const char* GadgetWebShotChargeCooldown = "GADGET_WEB_SHOT_CHARGE_COOLDOWN";
	static constexpr const char* GadgetWebShotStunDuration = "GADGET_WEB_SHOT_STUN_DURATION";
	static constexpr const char* GadgetWebShotShootAllChargesAvailable = "GADGET_WEB_SHOT_SHOOT_ALL_CHARGES_AVAILABLE";
	static constexpr const char* GadgetStunTurretRange = "GADGET_STUN_TURRET_RANGE";
	static constexpr const char* GadgetStunTurretMaxCharges = "GADGET_STUN_TURRET_MAX_CHARGES";
	static constexpr const char* GadgetStunTurretShotDelay = "GADGET_STUN_TURRET_SHOT_DELAY";
	static constexpr const char* GadgetStunTurretDetonation = "GADGET_STUN_TURRET_DETONATION";
	static constexpr const char* GadgetBrassKnucklesDamageIncrease = "GADGET_BRASS_KNUCKLES_DAMAGE_INCREASE";
	static constexpr const char* GadgetBrassKnucklesMaxCharges = "GADGET_BRASS_KNUCKLES_MAX_CHARGES";
	static constexpr const char* GadgetBrassKnucklesCooldownDecrease = "GADGET_BRASS_KNUCKLES_COOLDOWN_DECREASE";
	static constexpr const char* GadgetBrassKnucklesBannedTechnique = "GADGET_BRASS_KNUCKLES_BANNED_TECHNIQUE";
	static constexpr const char* GadgetEnergeticShieldStrength = "GADGET_ENERGETIC_SHIELD_STRENGTH";
	static constexpr const char* GadgetEnergeticShieldCooldown = "GADGET_ENERGETIC_SHIELD_COOLDOWN";
	static constexpr const char* GadgetEnergeticShieldReflection = "GADGET_ENERGETIC_SHIELD_REFLECTION";
	static constexpr const char* GadgetFireflyDroneStrength = "GADGET_FIREFLY_DRONE_STRENGTH";
	static constexpr const char* GadgetFireflyDroneCount = "GADGET_FIREFLY_DRONE_COUNT";
	static constexpr const char* GadgetFireflyDroneRocketShot = "GADGET_FIREFLY_DRONE_ROCKET_SHOT";
	static constexpr const char* WebZipLaunchBoost = "WEB_ZIP_LAUNCH_BOOST";
	static constexpr const char* RocketShootSplashRadius = "ROCKET_SHOOT_SPLASH_RADIUS";
};

// Stats that are fixed for a kind of unit.
struct StaticStatsUtility
{
	// `GetStaticStat` gives 0 for a name that the preset doesn't have, so a misspelt text shows up
	// as a 0 and not as an error.
	static constexpr const char* HitZRange = "hitZRange";
	static constexpr const char* AttackZRange = "attackZRange";
	// Constant and text differ in more than their style: content says `defDamageDecrease`.
	static constexpr const char* DefenceDamageScale = "defDamageDecrease";
	// In this text and the next, `knockdown` is one word with a small d, though the constants have
	// `KnockDown`.
	static constexpr const char* KnockDownUpForce = "knockdownUpForce";
	static constexpr const char* KnockDownForwardForce = "knockdownForwardForce";
	// The text starts with `hit`, which the constant leaves out.
	static constexpr const char* DefenceDuration = "hitDefenceDuration";
	static constexpr const char* DeathDelay = "deathDelay";
};

// Both kinds, for the check of the names in the content.
inline constexpr const char* AllStats[] = {StatsUtility::GroundHitDuration, StatsUtility::BaseHealth, StatsUtility::BaseDamage,
	StatsUtility::BaseDamageMultiplier, StatsUtility::AttackPowerHealthBonusScaler, StatsUtility::AttackPowerComboBonusScaler,
	StatsUtility::AirLaunchBonusAttack, StatsUtility::KnockOffThrowSkill, StatsUtility::ScaleShockingDuration,
	StatsUtility::StunResistanceFactor, StatsUtility::WebDisableResistanceFactor, StatsUtility::StormRange,
	StatsUtility::SkillChargeCooldown, StatsUtility::ZovozizadFuryWhirlwindDamageMultiplier,
	StatsUtility::ZovozizadFuryWhirlwindDamageElectricClaws, StatsUtility::GadgetWebShotMaxCharges,
	StatsUtility::GadgetWebShotChargeCooldown, StatsUtility::GadgetWebShotStunDuration,
	StatsUtility::GadgetWebShotShootAllChargesAvailable, StatsUtility::GadgetStunTurretRange,
	StatsUtility::GadgetStunTurretMaxCharges, StatsUtility::GadgetStunTurretShotDelay, StatsUtility::GadgetStunTurretDetonation,
	StatsUtility::GadgetBrassKnucklesDamageIncrease, StatsUtility::GadgetBrassKnucklesMaxCharges,
	StatsUtility::GadgetBrassKnucklesCooldownDecrease, StatsUtility::GadgetBrassKnucklesBannedTechnique,
	StatsUtility::GadgetEnergeticShieldStrength, StatsUtility::GadgetEnergeticShieldCooldown,
	StatsUtility::GadgetEnergeticShieldReflection, StatsUtility::GadgetFireflyDroneStrength,
	StatsUtility::GadgetFireflyDroneCount, StatsUtility::GadgetFireflyDroneRocketShot, StatsUtility::WebZipLaunchBoost,
	StatsUtility::RocketShootSplashRadius, StaticStatsUtility::HitZRange, StaticStatsUtility::AttackZRange,
	StaticStatsUtility::DefenceDamageScale, StaticStatsUtility::KnockDownUpForce, StaticStatsUtility::KnockDownForwardForce,
	StaticStatsUtility::DefenceDuration, StaticStatsUtility::DeathDelay};

} // namespace rooftop
