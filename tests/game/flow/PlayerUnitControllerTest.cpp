#include "engine/scene/SceneObject.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

struct PlayerUnitControllerTest : UnitWorld {};

TEST_F(PlayerUnitControllerTest, TheNextHeroTakesOverWhereTheLastOneStood)
{
	auto& squad = Get<IHeroesSquadService>();
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	Get<IPlayerFactory>().SpawnPlayer(squad.SelectedMember());
	auto player = [this]() -> IUnit& { return *Get<IPlayerProvider>().Player(); };
	player().SetActive(true);
	player().Body().Transform().SetPosition({2, 0.1f, -30});
	Pass(0.3f);
	player().Health().SetNormalize(0.5f);

	EXPECT_EQ(squad.TrySelectMember(CharacterId::Varu), SelectSquadHeroResponse::Success);
	Pass(0.2f);
	EXPECT_EQ(player().Stats().Preset().Id.View(), "Varu");
	EXPECT_NEAR(player().Body().Position().x, 2, 0.1f);
	EXPECT_EQ(player().Health().Normalize(), 1);
	ASSERT_EQ(Get<IBotTargetsStorage>().Targets().size(), 1u);
	EXPECT_EQ(Get<IBotTargetsStorage>().Targets()[0].Get(), &player());

	squad.TrySelectMember(CharacterId::Korvex);
	Pass(0.2f);
	EXPECT_NEAR(player().Health().Normalize(), 0.5f, 0.01f) << "he keeps his wounds";
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}
