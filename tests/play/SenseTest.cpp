/*
 * Tries the hero's sense on a chest and on enemies, and checks that the outlines it draws also go
 * away. Both tests tap the same button in a ProgressRun and then look at two things: whether the
 * object is marked, and whether the renderer draws outlines at all. The first lets the light run
 * out by itself. The second lights enemies by a rage and then by the sense, and takes them away
 * while they are lit.
 */
#include "engine/assets/Assets.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/rendering/RenderFeature.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "studio/rendering/IRenderPipelineRendererFeatureService.h"
#include "tests/play/ProgressRun.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

using namespace rooftop;
using testing::IsEmpty;

// Tells of the whole picture, whereas IsHighlighted tells of one object.
static bool AreOutlinesDrawn(GameRun& game)
{
	return game.Get<IRenderPipelineRendererFeatureService>()->GetRendererFeature("OutlineHighlightPost")->IsActive;
}

// A player searches the city with his hero's sense.
TEST_F(GameRuns, TheButtonOfTheSenseCallsAndLightsUpTheChestInThePark)
{
	ProgressRun game(Folder);
	const SceneObject* chest = Scenes::Current().FindObject("ParkChest");
	ASSERT_TRUE(chest) << "he is in the city";
	const OutlineHighlight& light = *chest->Find<OutlineHighlight>();
	const auto& window = *game.Get<IWindowModelsFactory>()->Build<InputPopupViewModel>(true);
	EXPECT_FALSE(window.IsHeroSenseButtonActive.Value());

	SceneObject& hero = game.Get<IPlayerProvider>()->Player()->Body().Transform();
	hero.SetPosition({-84, 0, 60}); // away from the mission's enemies
	// He spends some frames far off before he is set down beside the chest, so that he comes near
	// it anew.
	game.Frames(10);
	hero.SetPosition(chest->Position() + Vector3{0, 0, -4});
	game.Frames(60);
	// The button's animation calls him when something is near, and his tap has to end it at once.
	EXPECT_TRUE(window.IsHeroSenseButtonAnimationPlayed.Value());
	game.Tap("HeroSense");
	EXPECT_FALSE(window.IsHeroSenseButtonAnimationPlayed.Value());
	game.Frames(30);
	EXPECT_TRUE(light.IsHighlighted);
	EXPECT_TRUE(AreOutlinesDrawn(game));
	// Twenty seconds at 60 frames a second, with no further tap: the light has to go out by
	// itself.
	game.Frames(60 * 20);
	EXPECT_FALSE(light.IsHighlighted);
	EXPECT_FALSE(AreOutlinesDrawn(game));
	EXPECT_THAT(game.Complaints(), IsEmpty());
}

TEST_F(GameRuns, TheSenseLightsUpTheMissionsEnemies)
{
	ProgressRun game(Folder);
	const IUnit& hero = *game.Get<IPlayerProvider>()->Player();
	// The fight begins in its own time, so up to 1200 frames pass until an enemy is near.
	for (int frame = 0; frame < 60 * 20 && hero.CombatManager().EnemyAround().empty(); ++frame)
		game.Frames(1);
	const auto rage = Assets::Current().Get<PassiveSkillModel>("ZovozizadRage");
	hero.CombatManager().PassiveSkills().Add(rage);
	game.Frames(30);
	EXPECT_TRUE(AreOutlinesDrawn(game)) << "a rage looks for them, too";
	hero.CombatManager().PassiveSkills().Remove(*rage);
	// The rage's outlines have to be gone first, so that those after the tap can come from the
	// sense alone.
	game.Frames(60 * 4);
	EXPECT_FALSE(AreOutlinesDrawn(game));

	game.Tap("HeroSense");
	game.Frames(90);
	// Needed before front(), which an empty list doesn't have.
	ASSERT_FALSE(hero.CombatManager().EnemyAround().empty());
	const IUnit& enemy = *hero.CombatManager().EnemyAround().front();
	EXPECT_TRUE(enemy.Skin().Transform()->Find<OutlineHighlight>()->IsHighlighted);
	EXPECT_TRUE(AreOutlinesDrawn(game));

	// Goes through a copy, because the list of those around him can change while they are
	// destroyed.
	for (const Ref<IUnit>& lit : std::vector(hero.CombatManager().EnemyAround().begin(), hero.CombatManager().EnemyAround().end()))
		lit->Body().Transform().Destroy();
	// The lit enemies are gone with their outlines, so within a second the renderer has to stop
	// drawing them.
	game.Frames(60);
	EXPECT_FALSE(AreOutlinesDrawn(game));
	EXPECT_THAT(game.Complaints(), IsEmpty());
}
