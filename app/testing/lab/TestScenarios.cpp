/*
 * Plays parts of the game without a player. Each scenario sets a campaign level and then waits for
 * signs of progress, which it reads from the hero's attributes and, on the first level, from the
 * time scale. The waits follow one another in a fixed order, so a sign that never comes holds the
 * scenario there until it is cancelled.
 */
#include "app/testing/lab/TestScenarios.h"

#include "app/testing/ICampaignMissionCheatOptions.h"
#include "base/Errors.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/city/IEnvironmentService.h"
#include "game/flow/ICutsceneManager.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "ui/battle/input/SkillInputButton.h"

namespace rooftop {

namespace {

constexpr int PerformanceCutsceneCampaignLevel = 17;
const GameObjectAssetId PerformanceCutsceneId("timeline_performance");

// Asks the present hero, since a cutscene may put another one in his place.
bool Has(const IPlayerProvider& players, UnitAttribute attribute)
{
	// Without a hero the answer is no, so a wait for an attribute to go also ends when there is no
	// hero.
	const IUnit* player = players.Player();
	return player && player->State().Attributes().Has(attribute);
}

bool IsSlow() { return FrameLoop::Current().Time().TimeScale() < 1; }

SkillInputButton& WebSwingButton()
{
	SceneObject* object = Scenes::Current().FindObject("SkillWebSwing");
	// A missing object and an object without the button both end in the exception below.
	if (auto* button = object ? object->Find<SkillInputButton>() : nullptr)
		return *button;
	throw InvalidOperationException("There is no button to swing.");
}

} // namespace

Flow<> TestScenarioPerformanceCutscene::Run(CancellationToken cancellation)
{
	_campaign.SetCampaignLevel(FindLevelWithCutscene());
	co_await CutsceneWaiting(cancellation);
	co_await Delay(1, cancellation);

	_campaign.SetCampaignLevel(PerformanceCutsceneCampaignLevel);
	co_await Delay(1, cancellation);
	// The order matters: TakeHeroAlong looks for the camera in the prepared cutscene, and the hero
	// must hang on it before the cutscene plays.
	_cutscenes.PrepareCutscene(PerformanceCutsceneId);
	TakeHeroAlong();
	co_await _cutscenes.PlayCutscene(PerformanceCutsceneId, cancellation);
	// If the token was cancelled while the cutscene played, this throws, so that the run counts as
	// cancelled and not as completed.
	cancellation.ThrowIfCancelled();
	LetHeroGo();
}

// The first boss has one: every boss enters in a cutscene.
int TestScenarioPerformanceCutscene::FindLevelWithCutscene() const
{
	// With the first boss on level 5 this returns 5. If levels 1 to 16 have none, it returns 17
	// without looking at that mission.
	int level = 1;
	while (level < PerformanceCutsceneCampaignLevel && _missions.GetMission(level).IndicatorType != IndicatorType::BossFight)
		++level;
	return level;
}

Flow<> TestScenarioPerformanceCutscene::CutsceneWaiting(CancellationToken cancellation)
{
	// Waiting only for the attribute to go would end at once, because it is absent until the
	// cutscene begins.
	co_await UpdatesUntil([this] { return Has(_players, UnitAttribute::CinematicPlaying); }, cancellation);
	co_await NextUpdate(cancellation);
	co_await UpdatesUntil([this] { return !Has(_players, UnitAttribute::CinematicPlaying); }, cancellation);
}

void TestScenarioPerformanceCutscene::TakeHeroAlong()
{
	IUnit* player = _players.Player();
	const Camera* camera = _cutscenes.FindCutsceneObject(PerformanceCutsceneId)->FindInChildren<Camera>();
	if (!player || !camera)
		throw InvalidOperationException("The cutscene needs a hero and a camera.");
	player->SetActive(false);
	player->Body().Transform().SetParent(&camera->Object());
	// Set after the parent, from which it is measured: zero puts the hero right at the camera, and
	// he moves with it.
	player->Body().Transform().SetLocalPosition(Vector3::Zero);
	player->State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
}

void TestScenarioPerformanceCutscene::LetHeroGo()
{
	IUnit* player = _players.Player();
	// Without a hero there is nothing to undo, so this returns quietly where TakeHeroAlong throws.
	if (!player)
		return;
	player->SetActive(true);
	player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
}

Flow<> TestScenarioPerformanceCutsceneNight::Run(CancellationToken cancellation)
{
	// Comes first, so that the whole inherited scenario runs after the request.
	_environment.RequestNextTimeMode();
	co_await TestScenarioPerformanceCutscene::Run(cancellation);
}

Flow<> TestScenarioFirstLevel::Run(CancellationToken cancellation)
{
	_campaign.SetCampaignLevel(1);
	co_await UpdatesUntil([this] { return Has(_players, UnitAttribute::CinematicPlaying); }, cancellation);
	co_await UpdatesUntil(&IsSlow, cancellation);
	// Looked up only once time has slowed down, and the button must be in the scene by then.
	SkillInputButton& button = WebSwingButton();
	// Repeats the press at each update until time is no longer slow, so one that has no effect yet
	// does no harm to the sequence.
	while (IsSlow())
	{
		button.OnDown.Raise({});
		co_await NextUpdate(cancellation);
	}
	// No release is raised before time slows down a second time, so the button counts as held
	// between the two loops.
	co_await UpdatesUntil(&IsSlow, cancellation);
	while (IsSlow())
	{
		button.OnUp.Raise({});
		co_await NextUpdate(cancellation);
	}
	co_await UpdatesUntil([this] { return !Has(_players, UnitAttribute::CinematicPlaying); }, cancellation);
	// Looked at only after the cutscene has ended, so the scenario lasts until the hero has come
	// down, too.
	co_await UpdatesUntil([this] { return !Has(_players, UnitAttribute::InAir); }, cancellation);
}

} // namespace rooftop
