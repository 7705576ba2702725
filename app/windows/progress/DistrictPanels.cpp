/*
 * Turns the counters and the level of a district into its two panels. FillCounters picks counters
 * by the type of their config, makes a short text for each and builds the panel's members anew, at
 * most four and in a fixed order. FillProgress hands over the level numbers and colours as they
 * are. Nothing is kept between calls.
 */
#include "app/windows/progress/DistrictPanels.h"

#include "base/text/Format.h"
#include "game/core/IAssetDatabase.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"
#include "metagame/info/IDistrictInfo.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/progress/IProgressionCounter.h"
#include "ui/progress/DistrictProgressionPanelsViewModels.h"

namespace rooftop {

namespace {

struct Counted
{
	// Not owned: it points at the config that a counter gives out by reference, so it is to be
	// used only while the counters are held.
	const IProgressionCounterConfig* Config = nullptr; // missing where the district counts nothing like it
	std::string Text;
};

// Returns the first counter whose config is of this kind and passes the test; later matches are
// ignored. Without a test the kind alone is enough. The test is a plain function pointer, so a
// lambda given here cannot capture anything.
template<class Kind>
Counted Find(const Progression::Counters& counters, bool (*isWanted)(const Kind&) = [](const Kind&) { return true; })
{
	for (const std::shared_ptr<IProgressionCounter>& counter : counters)
		if (auto* config = dynamic_cast<const Kind*>(&counter->Config()); config && isWanted(*config))
		{
			// A count of 3 with a maximum of 10 reads "3/10", and without a maximum just "3".
			const std::string count = std::to_string(counter->Current());
			return {config, config->MaxValue.IsMissingOrEmpty() ? count : Format("{0}/{1}", count, config->MaxValue)};
		}
	return {};
}

template<LootBoxType Type>
Counted Boxes(const Progression::Counters& counters)
{
	// The type can be used inside the lambda because it is a template parameter and needs no
	// capture.
	return Find<OpenLootBoxProgressionCounterConfig>(counters, [](auto& counter) { return counter.LootBoxType == Type; });
}

// The missions of all kinds together, with the picture of the first kind.
Counted Missions(const Progression::Counters& counters)
{
	// Find gives the config, but its text covers one counter only and is replaced below: counters
	// at 2 and 5 give "7", with no maximum. Without any mission counter the text is "0", but
	// Config stays null and FillCounters leaves the entry out.
	Counted missions = Find<CompleteMissionProgressionCounterConfig>(counters);
	int sum = 0;
	for (const std::shared_ptr<IProgressionCounter>& counter : counters)
		if (dynamic_cast<const CompleteMissionProgressionCounterConfig*>(&counter->Config()))
			sum += counter->Current();
	missions.Text = std::to_string(sum);
	return missions;
}

} // namespace

void FillCounters(DistrictProgressionCountersViewModel& panel, const DistrictProgression& progression,
	const IAssetDatabase& assets)
{
	const IDistrictProgressionViewInfo& look = progression.ViewInfo();
	const IDistrictInfo& district = progression.DistrictInfo();
	panel.DistrictName.Set(district.LocalizedNameKey);
	panel.DistrictFontColor.Set(district.FontColor);
	panel.CounterBg.Set(assets.GetSprite(look.CountersBgSpriteId));
	panel.CounterDecor.Set(assets.GetSprite(look.CountersDecorSpriteId));

	// Held in a local for the whole loop, because the entries point at configs reached through
	// these counters.
	const Progression::Counters counters = progression.AllCounters();
	// The members are built from nothing at each call; without this a second fill would add them
	// twice.
	panel.Members.Clear();
	// The order of this list is the order on the panel. Kinds that the district does not count
	// leave no gap.
	for (const Counted& counter : {Boxes<LootBoxType::Chest>(counters), Boxes<LootBoxType::Graffiti>(counters),
			Missions(counters), Find<KillEnemyProgressionCounterConfig>(counters)})
	{
		if (!counter.Config)
			continue;
		auto member = std::make_shared<DistrictProgressionCounterViewModel>();
		member->Image.Set(assets.GetSprite(counter.Config->SpriteAssetId));
		member->Label.Set(counter.Config->LocalizedLabelKey);
		member->Counter.Set(counter.Text);
		panel.Members.Add(std::move(member));
	}
}

void FillProgress(DistrictProgressionProgressViewModel& panel, const DistrictProgression& progression,
	const IAssetDatabase& assets)
{
	const IDistrictProgressionViewInfo& look = progression.ViewInfo();
	const ProgressionLevelInfo level = progression.LevelInfo();
	panel.DistrictFontColor.Set(progression.DistrictInfo().FontColor);
	panel.ProgressBg.Set(assets.GetSprite(look.SliderBgSpriteId));
	panel.SetBarBgColor.Execute(look.SliderBgFirstColor, look.SliderBgSecondColor);
	panel.SetBarFillColor.Execute(look.SliderFillFirstColor, look.SliderFillSecondColor);
	// The maximum level goes along as a flag of its own, so the view need not conclude it from the
	// experience numbers.
	panel.SetProgression.Execute(level.Level, level.ExperienceInLevel, level.ExperienceForNextLevel, level.IsMaxLevel);
}

} // namespace rooftop
