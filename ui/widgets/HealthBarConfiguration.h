#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Gradient.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

// Plays once, when a bar is first seen. Its curves run from 0 to 1.
struct ShowHealthBarAnimationConfiguration
{
	float AnimationDuration = 0; // seconds
	Gradient Color;              // tint of the health
	Curve FillHealthPattern = Curve::Steady(); // how much of the health it shows
	Vector3 PanelScale;          // added to the bar's scale, as far as the next curve says
	Curve ScalePattern;
	Vector3 SeparatorScale;      // and likewise to that of the separator
	Curve SeparatorScalePattern;

	DESCRIBED(ShowHealthBarAnimationConfiguration)
};

struct LowHealthAnimationConfiguration
{
	bool IsActive = false;
	float HealthCondition = 0; // it blinks at this health and below
	float BlinkDuration = 0;   // seconds
	Gradient ColorLoop;

	DESCRIBED(LowHealthAnimationConfiguration)
};

// How visible a bar is at some health and below.
struct LowHealthAlpha
{
	float Health = 0;
	float Alpha = 0;

	DESCRIBED(LowHealthAlpha)
};

// How one kind of health bar looks and moves.
struct HealthBarConfiguration
{
	Curve HealthPattern = Curve::Steady(); // from the health to what the bar shows of it
	bool PlayInitializeAnimation = false;
	ShowHealthBarAnimationConfiguration InitializeAnimation;

	float DefaultAlpha = 1;
	List<rooftop::LowHealthAlpha> LowHealthAlpha = Empty; // the first that holds counts
	float TakeHitAlpha = 1;                               // from a hit on

	// After a hit, in seconds: the health moves, all waits, and what was lost follows.
	float ImpactMainDuration = 0;
	float ImpactDelay = 0;
	float ImpactShowDuration = 0;

	Vector3 SeparatorScale;      // added to the separator's scale while they move
	Curve SeparatorScalePattern; // its first half belongs to the health, the second to what was lost

	Gradient HealthColor;        // both fills go from the first to the last colour of theirs
	Gradient HealthImpactColor;
	LowHealthAnimationConfiguration LowHealthAnimation;

	float DistanceToHide = 0; // from the player; for bars that float in the world

	DESCRIBED(HealthBarConfiguration)
};

} // namespace rooftop
