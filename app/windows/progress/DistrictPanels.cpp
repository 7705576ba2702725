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

// Counters that are shown as one, with the picture of the first.
struct Counted
{
	std::string Text() const
	{
		const bool hasMaximum = !Config->MaxValue.IsMissingOrEmpty() && Counters == 1;
		return hasMaximum ? Format("{0}/{1}", Count, Config->MaxValue) : std::to_string(Count);
	}

	const IProgressionCounterConfig* Config = nullptr;
	int Counters = 0;
	int Count = 0;
};

template<class Kind>
Counted Sum(const Progression::Counters& counters, bool (*isShown)(const Kind&) = [](const Kind&) { return true; })
{
	Counted sum;
	for (const std::shared_ptr<IProgressionCounter>& counter : counters)
		if (auto* config = dynamic_cast<const Kind*>(&counter->Config()); config && isShown(*config))
		{
			sum.Config = sum.Config ? sum.Config : config;
			++sum.Counters;
			sum.Count += counter->Current();
		}
	return sum;
}

template<LootBoxType Type>
Counted Boxes(const Progression::Counters& counters)
{
	return Sum<OpenLootBoxProgressionCounterConfig>(counters, [](auto& counter) { return counter.LootBoxType == Type; });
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

	const Progression::Counters counters = progression.AllCounters();
	panel.Members.Clear();
	for (const Counted& counter : {Boxes<LootBoxType::Chest>(counters), Boxes<LootBoxType::Graffiti>(counters),
			Sum<CompleteMissionProgressionCounterConfig>(counters), Sum<KillEnemyProgressionCounterConfig>(counters)})
	{
		if (!counter.Config)
			continue;
		auto member = std::make_shared<DistrictProgressionCounterViewModel>();
		member->Image.Set(assets.GetSprite(counter.Config->SpriteAssetId));
		member->Label.Set(counter.Config->LocalizedLabelKey);
		member->Counter.Set(counter.Text());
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
	panel.SetProgression.Execute(level.Level, level.ExperienceInLevel, level.ExperienceForNextLevel, level.IsMaxLevel);
}

} // namespace rooftop
