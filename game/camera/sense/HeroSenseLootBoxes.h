#pragma once

#include "base/text/Text.h"
#include "game/camera/sense/BaseHeroSenseObject.h"

namespace rooftop {

// Something of interest that isn't taken: a place, a door.
class HeroSenseEnvironmentObject : public BaseHeroSenseObject
{
public:
	rooftop::IndicatorType Indicator{};

	std::string Id() const override;
	HeroSenseObjectType ObjectType() const override { return HeroSenseObjectType::LootBox; }

	DESCRIBED(HeroSenseEnvironmentObject)

protected:
	rooftop::IndicatorType IndicatorType() const override { return Indicator; }
};

// The part of a loot box that the hero's sense finds.
class HeroSenseLootBox : public BaseHeroSenseObject, public IHeroSenseLootBox
{
public:
	Text BoxId;

	void Init(std::string_view id) override { BoxId = Text(id); }

	std::string Id() const override;
	HeroSenseObjectType ObjectType() const override { return HeroSenseObjectType::LootBox; }

	DESCRIBED(HeroSenseLootBox)

protected:
	void ConfigureHighlightSettings() override;
	void SetHighlightSettings() override;
	void ResetHighlightSettings() override;
	void ShowAlert() override;
	std::string MarkName() const override; // a chest and a graffiti may have the same number

private:
	virtual std::string_view MarkedEvent() const { return {}; } // what is reported when it is found, if anything
};

class HeroSenseChest : public HeroSenseLootBox
{
	rooftop::IndicatorType IndicatorType() const override;
	std::string_view MarkedEvent() const override;

	DESCRIBED(HeroSenseChest)
};

class HeroSenseDwarf : public HeroSenseLootBox
{
	rooftop::IndicatorType IndicatorType() const override;
	std::string_view MarkedEvent() const override;

	DESCRIBED(HeroSenseDwarf)
};

class HeroSenseGraffiti : public HeroSenseLootBox
{
	rooftop::IndicatorType IndicatorType() const override;
	std::string_view MarkedEvent() const override;

	DESCRIBED(HeroSenseGraffiti)
};

class HeroSenseHeroBox : public HeroSenseLootBox
{
	rooftop::IndicatorType IndicatorType() const override;

	DESCRIBED(HeroSenseHeroBox)
};

} // namespace rooftop
