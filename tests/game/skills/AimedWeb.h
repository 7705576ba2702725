/*
 * Lets a test set by hand what the web is aimed at: both fields are handed out as they stand, and
 * searching, clearing or configuring leaves them unchanged. It has no point for swinging.
 */
#pragma once

#include "game/skills/IWebPositionProvider.h"

namespace rooftop {

// What the player aims his web at.
struct AimedWeb : IWebPositionProvider
{
	bool HasZipPoint() const override { return static_cast<bool>(Point.Handle); }
	bool IsEnemyZipPoint() const override { return IsEnemy; }
	const WebZipPoint& CurrentZipPoint() const override { return Point; }
	void SearchPointForZipping(const IUnitBody&) override {}
	void ClearCurrentZipPoint() override {}
	std::optional<WebSwingPoint> GetPointForSwinging(const IUnitBody&, WebSwingHand, Vector2) override { return {}; }
	void SetConfigurationForUnit(const IUnit&) override {}

	WebZipPoint Point;
	bool IsEnemy = false;
};

} // namespace rooftop
