/*
 * Fills a new GameState with a large, fixed amount of progress, so that whoever needs a heavy
 * state only has to construct one. The constructor runs four steps, and each fills parts of the
 * state that the others leave alone, so none relies on what another has added. Names are made from
 * a word and a number, and no clock or chance is involved, which makes the content the same in
 * every run.
 */
#pragma once

#include "metagame/contents/ResourceContent.h"
#include "metagame/state/AnalyticEventLogState.h"
#include "metagame/state/ArenaSetState.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/DailyRewardSequenceSetState.h"
#include "metagame/state/DistrictProgressionSetState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InternalStatsState.h"
#include "metagame/state/InventoryState.h"
#include "metagame/state/LootBoxProgressState.h"
#include "metagame/state/OfferSetState.h"
#include "metagame/state/PlayerState.h"
#include "metagame/state/PromoCharactersState.h"
#include "metagame/state/PromoNoAdsState.h"
#include "metagame/state/SideMissionProgressState.h"
#include "metagame/state/SkillSetState.h"
#include "metagame/state/TutorialProgressState.h"

namespace rooftop {

// The progress of someone who has everything and has played every day of a year. Tests and benches share it.
struct LongPlayedGame : GameState
{
	LongPlayedGame()
	{
		AddHeroes();
		AddMissions();
		AddTracks();
		AddLogs();
	}

private:
	static constexpr int days = 365;
	// Being const, this member also keeps one LongPlayedGame from being assigned to another.
	const DateTime gameStart{2024, 1, 1, 18, 30, 5, DateTimeKind::Universal};

	static std::string Name(const std::string& what, int number) { return what + std::to_string(number); }

	void AddHeroes()
	{
		Inventory->Cash->Amount.Set(1'250'000);
		CharacterSet->SelectedCharacter = CharacterId::Korvex;
		for (CharacterId id : {CharacterId::Korvex, CharacterId::Varu, CharacterId::VuvaVor,
				CharacterId::Zuveruzo, CharacterId::Vurever, CharacterId::Zovozizad, CharacterId::Ruved})
		{
			std::string name(id.View());
			auto hero = Make<CharacterState>();
			hero->Id = id;
			hero->Level = 10;
			// Must match the first skin added to SkinSet below, for example "KorvexSkin0", so that
			// he wears one he owns.
			hero->SelectedSkin = CharacterSkinId(name + "Skin0");
			// The same id is equipped and owned; the gadget itself follows in Gadgets.
			hero->GadgetSet->EquippedGadgets.Add(GadgetId(name + "Gadget"));
			auto gadget = Make<GadgetState>();
			gadget->Id = GadgetId(name + "Gadget");
			hero->GadgetSet->Gadgets.Add(std::move(gadget));
			// The hero is given away here, so the lines after it use only id and name.
			CharacterSet->Characters.Add(std::move(hero));
			CharacterSet->CharacterHealthSet.Add(Make<CharacterHealthState>(id, 1.f));
			Inventory->CharacterParts.Add(Make<CharacterParts>(id, 90));
			// Skills and skins go into the sets shared by all heroes, not into the hero. The
			// hero's name in each id keeps them apart: seven heroes give 56 skills and 28 skins.
			for (int i = 0; i < 8; ++i)
				SkillSet->Skills.Add(Make<SkillState>(SkillId(Name(name + "Skill", i)), 5));
			for (int i = 0; i < 4; ++i)
				SkinSet->Skins.Add(Make<CharacterSkinState>(CharacterSkinId(Name(name + "Skin", i))));
		}
	}

	void AddMissions()
	{
		CampaignProgress->CurrentLevel = 400;
		CampaignProgress->LastCompletedLevelLoot.Add(Make<ResourceContent>(Make<Cash>(600)));
		for (int i = 0; i < 12; ++i)
		{
			MissionChainId chain(Name("SideChain", i));
			SideMissionProgress->SequenceCompleteAmountSet.Add(chain, 10);
			// Ten entries of 3, one for each of the ten completions above. The round brackets
			// matter, since braces would make a vector of the two numbers 10 and 3.
			SideMissionProgress->MissionsAttemptAmountSet.Add(chain, List<int>(std::vector<int>(10, 3)));
		}
		for (int i = 0; i < 3; ++i)
			ArenaSet->ArenaStates.Add(Make<ArenaState>(ArenaId(Name("Arena", i)), 50));
		for (const char* scene : {"City", "ArenaRuved", "ArenaSnow", "Street"})
			for (int i = 0; i < 60; ++i)
			{
				// Indexing by scene creates its list on first use. Each scene gets the numbers 0
				// to 59 in both maps.
				LootBoxProgressState->OpenedChest[scene].Add(i);
				LootBoxProgressState->OpenedGraffiti[scene].Add(i);
			}
	}

	void AddTracks()
	{
		for (BattlePassSequenceId id : {BattlePassSequenceId::Free, BattlePassSequenceId::Premium})
			BattlePassState->BattlePassSequences.Add(Make<BattlePassSequenceState>(id, Rewards(20)));
		for (DistrictId id : DistrictId::All)
		{
			auto district = Make<DistrictProgressionState>();
			district->DistrictId = id;
			district->Experience = 11'700;
			district->CollectedRewardsLog = Rewards(12);
			for (int i = 0; i < 6; ++i)
			{
				ProgressionCounterId counter(Name("Counter", i));
				district->Counters.Add(Make<ProgressionCounterState>(counter, 9999));
			}
			DistrictProgressionSet->Districts.Add(std::move(district));
		}
		auto calendar = Make<DailyRewardSequenceState>();
		calendar->DailyRewardSequenceId = DailyRewardSequenceId::Weekly;
		calendar->CollectedRewardsLog = Rewards(days);
		DailyRewardSequenceSet->DailyRewardSequences.Add(std::move(calendar));
	}

	static List<CollectRewardLogEntry> Rewards(int levels)
	{
		List<CollectRewardLogEntry> log = Empty;
		// Levels count from 1, and the flag is set where the remainder by 7 is 6: Rewards(12) sets
		// it at level 6 only, Rewards(20) at 6, 13 and 20.
		for (int level = 1; level <= levels; ++level)
			log.Add({level, level % 7 == 6});
		return log;
	}

	void AddLogs()
	{
		// The quotes make the writer escape something and the reader undo it.
		Player->Nickname = "Night \"Owl\"";
		for (int i = 0; i < 90; ++i)
			AnalyticEventLog->EventLog.Add(Name("Event", i), 100 + i);
		for (int i = 0; i < 40; ++i)
		{
			InternalStats->Data.Add(Name("Stat", i), i * i);
			TutorialProgress->CompletedEvents.Add(TutorialEventId(Name("Tutorial", i)));
		}
		// The keys are numbers here, not texts, and the values run from 0 to 12: level 12 gives
		// 12, level 13 gives 0.
		for (int level = 1; level <= 400; ++level)
			InternalStats->SlowFrameRatio.Add(level, level % 13);
		for (int i = 0; i < 40; ++i)
		{
			OfferId offer(Name("Offer", i));
			// Each offer takes over a timer of its own, so the timer is made inside the loop. It
			// runs for 36500 days, about a hundred years.
			auto timer = Make<TimerState>(false, gameStart, Duration::FromDays(36500));
			OfferSet->Offers.Add(Make<OfferState>(offer, std::move(timer)));
			// The count is the offer's number, so Offer0 is logged with 0 and Offer39 with 39.
			OfferSet->AcceptLog.Add(offer, {i, gameStart});
			PromoNoAds->ShowLog.Add(offer, {2, gameStart});
		}
		// One showing a day, going round the 40 offers: 365 days add Offer0 to Offer4 ten times
		// and the others nine times.
		for (int day = 0; day < days; ++day)
			OfferSet->ShowLog[OfferShowReason::MissionComplete].Add(OfferId(Name("Offer", day % 40)));
	}
};

} // namespace rooftop
