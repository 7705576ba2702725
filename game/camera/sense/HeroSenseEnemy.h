#pragma once

#include "game/camera/sense/BaseHeroSenseObject.h"

namespace rooftop {

// Stands below an enemy, and highlights the skin that he wears. The callers decide which enemies nearby are highlighted.
class HeroSenseEnemy : public BaseHeroSenseObject
{
public:
	std::string Id() const override;
	HeroSenseObjectType ObjectType() const override { return HeroSenseObjectType::Enemy; }

	void WhenCreated() override;

	DESCRIBED(HeroSenseEnemy)

protected:
	rooftop::IndicatorType IndicatorType() const override;
	void SetHighlightSettings() override;
	void ResetHighlightSettings() override;
	void ShowAlert() override;

private:
	IUnit* Unit() const; // null once he is gone

	mutable Ref<IUnit> _unit;
};

} // namespace rooftop
