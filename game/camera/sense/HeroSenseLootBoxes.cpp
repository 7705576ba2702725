/*
 * Gives places of interest and loot boxes their ids, indicators and outlines. The loot box base
 * class does the shared work, and the classes derived from it supply an indicator and, where a
 * find is reported, an event. The look is written to the outline in one method, while others only
 * flip its highlight flag. An alert runs the base behaviour first and reports the event after it.
 */
#include "game/camera/sense/HeroSenseLootBoxes.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/sense/HeroSenseObjectsSetConfig.h"
#include "game/missions/IndicatorType.h"
#include "metagame/core/AnalyticEvent.h"

namespace rooftop {

// The rule below makes Outline a needed field of a loot box, which is why the methods here use it
// without a null check.
DESCRIBE_DERIVED(HeroSenseEnvironmentObject, BaseHeroSenseObject, Indicator)
DESCRIBE_DERIVED(HeroSenseLootBox, BaseHeroSenseObject, BoxId)
RULE(HeroSenseLootBox, Outline, Needed())
DESCRIBE_DERIVED(HeroSenseChest, HeroSenseLootBox)
DESCRIBE_DERIVED(HeroSenseDwarf, HeroSenseLootBox)
DESCRIBE_DERIVED(HeroSenseGraffiti, HeroSenseLootBox)
DESCRIBE_DERIVED(HeroSenseHeroBox, HeroSenseLootBox)

std::string HeroSenseEnvironmentObject::Id() const { return Object().Name(); }

std::string HeroSenseLootBox::Id() const
{
	// BoxId comes from Init or from the described data. Until it is there this throws, and so does
	// MarkName, which is built on it.
	if (BoxId.IsMissing())
		throw InvalidOperationException("Id is not initialized. Call Init method.");
	return std::string(BoxId.View());
}

// Unlike an enemy's outline, which shows where he is hidden, this one shows everywhere.
void HeroSenseLootBox::ConfigureHighlightSettings()
{
	const HeroSenseObjectConfig& config = HighlightConfig();
	Outline->OutlineColor = config.HighlightColor;
	Outline->OutlineQuality = OutlineQuality::Medium;
	Outline->OutlineWidth = config.OutlineWidth;
	Outline->OutlineDownsampling = config.OutlineDownsampling;
	Outline->OutlineVisibility = OutlineVisibility::Everywhere;
}

// Only flips the flag: colour and width are those that ConfigureHighlightSettings wrote last, so
// that has to come first.
void HeroSenseLootBox::SetHighlightSettings() { Outline->IsHighlighted = true; }
void HeroSenseLootBox::ResetHighlightSettings() { Outline->IsHighlighted = false; }

// Chests and dwarfs share the indicator ChestLootBox, so between these two only the id keeps the
// names apart.
std::string HeroSenseLootBox::MarkName() const { return Format("{0}_{1}", IndicatorType(), Id()); }

void HeroSenseLootBox::ShowAlert()
{
	BaseHeroSenseObject::ShowAlert();
	// A class that doesn't override MarkedEvent, such as HeroSenseHeroBox, returns an empty view
	// and reports nothing.
	if (const std::string_view event = MarkedEvent(); !event.empty())
		ReportMarking(event);
}

IndicatorType HeroSenseChest::IndicatorType() const { return IndicatorType::ChestLootBox; }
std::string_view HeroSenseChest::MarkedEvent() const { return AnalyticEvent::LocationLootboxMarked; }

IndicatorType HeroSenseDwarf::IndicatorType() const { return IndicatorType::ChestLootBox; }
std::string_view HeroSenseDwarf::MarkedEvent() const { return AnalyticEvent::LocationDwarfMarked; }

IndicatorType HeroSenseGraffiti::IndicatorType() const { return IndicatorType::Graffiti; }
std::string_view HeroSenseGraffiti::MarkedEvent() const { return AnalyticEvent::LocationGraffitiMarked; }

IndicatorType HeroSenseHeroBox::IndicatorType() const { return IndicatorType::HeroBox; }

} // namespace rooftop
