/*
 * Gathers what analytics wants to know about the current level and sends it with each level event.
 * The Send methods go through Tell, which builds the level anew from the mission providers and
 * passes it to the given function. GetBaseLevelAnalytic in turn asks GetChainAnalytic for the
 * chain, and prefers the main mission to a side one. The static helpers turn heroes, times and
 * rewards into plain values and touch no state of the object.
 */
#include "game/analytics/AnalyticUtility.h"

#include "base/maths/Saturate.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "game/analytics/IAnalytics.h"
#include "game/core/TryTo.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/ISideMissionProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/SideMissionDatabaseEntry.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/contents/TemporarySkillContent.h"
#include "metagame/info/IMissionChainDatabaseEntry.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

// Stands in the reports where there is no chain, scheme or mission point to name.
constexpr const char* NotSelected = "NotSelected";

template<class Id>
std::string FirstOf(const List<Id>& ids)
{
	// An empty list gives an empty text, not NotSelected.
	return ids.Count() > 0 ? std::string(ids[0].View()) : std::string();
}

// False if the reward is of another kind.
template<class Kind, class Id>
bool Describe(const IContent& reward, std::string_view form, Id Kind::*id, std::string& text)
{
	if (auto* content = dynamic_cast<const Kind*>(&reward))
		text = Format(form, content->*id);
	// The text stays empty until a kind matches, and each form has words of its own, so this tells
	// whether a match was found. The caller's chain of tries stops there.
	return !text.empty();
}

} // namespace

ChainAnalytic AnalyticUtility::GetChainAnalytic() const
{
	// The main chain goes first. Side progress is asked only when it has no current mission.
	if (const IMissionChainDatabaseEntry* chain = _chains.GetCurrentMissionData())
		return {chain->ChainId(), _chains.GetCurrentMissionIndex()};
	const SideMissionProgress progress = _sideProgress.Get();
	MissionChainId chain = progress.CurrentChainId();
	if (chain.IsMissing())
		chain = MissionChainId(NotSelected);
	// The number is that of the mission being played: with 2 completed in the chain it is 3.
	return {chain, progress.GetCompleteMissionAmount(chain) + 1};
}

BaseLevelAnalytic AnalyticUtility::GetBaseLevelAnalytic() const
{
	const ChainAnalytic chain = GetChainAnalytic();
	// Scheme and point begin as NotSelected, and stay so when neither a main nor a side mission is
	// found below.
	BaseLevelAnalytic level{NotSelected, std::string(chain.ChainId.View()), chain.ChainMissionNumber, NotSelected, {}};
	if (const auto mission = _missions.CurrentMissionInfo())
	{
		level.LevelScheme = mission->Name();
		level.MissionPoint = mission->MissionStartPoint().View();
	}
	else if (const SideMissionDatabaseEntry* side = _sideMissions.CurrentSideMission())
	{
		// A side mission may have several prefabs and points. The first of each is reported.
		level.LevelScheme = FirstOf(side->MissionPrefabs);
		level.MissionPoint = side->MissionPoints.Count() > 0 ? side->MissionPoints[0].PointId.View() : "";
	}
	for (const MissionChainId& completed : _sideMissions.GetCompletedSideMissionChainIds())
		level.CompletedArcs.emplace_back(completed.View());
	return level;
}

// Errors are only logged, since without a game, or while missions change, there may be no level to tell of.
template<class Send>
void AnalyticUtility::Tell(const Send& send) const
{
	// The level is built inside the guarded call, so an error in gathering it is caught just like
	// one in sending it. The functions passed here capture by reference and must not be kept for
	// later.
	TryTo("tell analytics of the level", [&] { send(GetBaseLevelAnalytic()); });
}

void AnalyticUtility::SendLevelStarted(const EventData& heroesActivated) const
{
	Tell([&](const BaseLevelAnalytic& level) { _analytics.LevelStarted(level, heroesActivated); });
}

void AnalyticUtility::SendLevelCompleted(const IMissionLoop& loop, const EventData& heroesActivated,
	const PerformanceTrackingData* performance, const Characters& characters, const EventData& skills) const
{
	Tell([&](const BaseLevelAnalytic& level) {
		// Duration, gadgets and skins are worked out inside the function too, which puts them
		// under the same guard and measures the time at the moment of sending.
		_analytics.LevelCompleted(level, heroesActivated, GetDuration(loop), GetEquippedGadgets(characters),
			GetSelectedSkins(characters), skills, performance);
	});
}

void AnalyticUtility::SendLevelFailed(std::string_view reason, const IMissionLoop& loop,
	const EventData& heroesActivated, const PerformanceTrackingData* performance, const Characters& characters) const
{
	Tell([&](const BaseLevelAnalytic& level) {
		_analytics.LevelFailed(level, heroesActivated, GetDuration(loop), GetEquippedGadgets(characters), performance,
			reason);
	});
}

void AnalyticUtility::SendLevelAccepted() const
{
	Tell([&](const BaseLevelAnalytic& level) { _analytics.LevelAccepted(level); });
}

void AnalyticUtility::SendCutsceneStarted(std::string_view cutsceneId) const
{
	Tell([&](const BaseLevelAnalytic& level) { _analytics.CutsceneStarted(level, cutsceneId); });
}

void AnalyticUtility::SendCutsceneSkipped(std::string_view cutsceneId, double playedTime, double duration) const
{
	Tell([&](const BaseLevelAnalytic& level) {
		_analytics.CutsceneSkipped(level, cutsceneId, playedTime, duration);
	});
}

void AnalyticUtility::SendGeneratorDestroyed() const
{
	Tell([&](const BaseLevelAnalytic& level) { _analytics.GeneratorDestroyed(level); });
}

int AnalyticUtility::GetDuration(const IMissionLoop& loop)
{
	// Seconds become whole milliseconds: a level begun at 10 and ended at 22.5 gives 12500. The
	// cast holds a value too large for an int at the limit, where a plain one would be undefined.
	// Unscaled time counts pauses of the game's time too.
	return SaturatedCast<int>((FrameLoop::Current().Time().UnscaledTime() - loop.LevelStartTime()) * 1000);
}

EventData AnalyticUtility::GetEquippedGadgets(const Characters& characters)
{
	EventData gadgets;
	for (const auto& character : characters)
	{
		std::vector<std::string> ids;
		for (const Gadget& gadget : character->GadgetSet().EquippedGadgets())
			ids.emplace_back(gadget.Id().View());
		// Heroes without gadgets are left out, so a missing key means that nothing was equipped.
		if (!ids.empty())
			gadgets.Add(std::string(character->Id().View()), std::move(ids));
	}
	return gadgets;
}

EventData AnalyticUtility::GetSelectedSkins(const Characters& characters)
{
	EventData skins;
	// Here each hero gets an entry, unlike in GetEquippedGadgets.
	for (const auto& character : characters)
		skins.Add(std::string(character->Id().View()), character->CurrentSkin());
	return skins;
}

std::string AnalyticUtility::GetRewardString(const IContent& reward)
{
	std::string text;
	// A resource holds its kind in an inner object, which Describe can't look into, so cash is
	// handled apart: 250 gives "Cash 250". Other resources fall through to the error below.
	if (auto* resource = dynamic_cast<const ResourceContent*>(&reward))
		if (auto* cash = dynamic_cast<const Cash*>(resource->Resource.Get()))
			return Format("Cash {0}", cash->Amount.Value());
	// Temporary skills and characters get the same words as lasting ones, so reports don't tell
	// them apart.
	if (Describe(reward, "Skill {0}", &SkillContent::SkillId, text)
		|| Describe(reward, "Skill {0}", &TemporarySkillContent::SkillId, text)
		|| Describe(reward, "Character {0}", &CharacterContent::CharacterId, text)
		|| Describe(reward, "Character {0}", &TemporaryCharacterContent::CharacterId, text)
		|| Describe(reward, "Gadget {0}", &GadgetContent::GadgetId, text)
		|| Describe(reward, "Skin {0}", &CharacterSkinContent::CharacterSkinId, text)
		|| Describe(reward, "Skin {0}", &CharacterSkinProgressionRewardContent::CharacterSkinId, text))
		return text;
	// An unknown kind is logged and gives an empty text, which callers must be ready for.
	DevLogs::LogError(Format("The content type {0} is not supported", KindName(reward)));
	return text;
}

} // namespace rooftop
