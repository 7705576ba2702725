/*
 * Puts heroes on the stands where menus and rewards show them, and checks the model, its light and
 * its camera. Looks come from HeroLooks and are placed with StandOn; what is then visible is read
 * from the scene itself, from the objects below "CharacterRoot". One stand is reused for hero
 * after hero, while rewards spawn a stand for each.
 */
#include "app/windows/HeroLooks.h"
#include "base/Errors.h"
#include "base/ids/UnitId.h"
#include "engine/cameras/Camera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/SpriteRenderer.h"
#include "engine/scene/Scenes.h"
#include "studio/time/IPauseService.h"
#include "game/units/ICharacterStandProgression.h"
#include "game/units/IProgressionRewardUnitStand.h"
#include "game/units/IUnitStand.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/animator/DangerIndicator.h"
#include "metagame/info/IProgressionUnitStandInfo.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

struct UnitStandsTest : UnitWorld
{
	HeroLook Look(CharacterId hero) { return Get<HeroLooks>().Get(hero); }
	// The stand must exist in the scene, as the result is dereferenced unchecked.
	static SceneObject& Find(std::string_view stand) { return *Scenes::Current().FindObject(stand); }

	static const SkinnedMeshRenderer& Mesh(const SceneObject& stand)
	{
		return *stand.FindChild("CharacterRoot")->FindInChildren<SkinnedMeshRenderer>();
	}

	static bool ShowsDanger(const SceneObject& stand)
	{
		return stand.FindChild("CharacterRoot")->FindInChildren<DangerIndicator>()->Icons[0].Sprite->IsEnabled();
	}

	// The share is read from the last material of the mesh, so one that is added behind it would
	// break this.
	static float LitShare(const SceneObject& stand)
	{
		static const ShaderProperty percent("_Percent");
		const auto& materials = Mesh(stand).Materials;
		return *materials[materials.Count() - 1]->Floats.Find(percent);
	}
};

} // namespace

TEST_F(UnitStandsTest, AHeroIsRevealedAlsoDuringAPause)
{
	auto& stand = Get<IUnitStand>();
	const SceneObject& object = Find("UnitStand(Clone)");
	const auto& camera = *object.FindInChildren<Camera>();
	EXPECT_FALSE(camera.Object().IsActive()) << "until a window wants it";
	Look(CharacterId::Varu).StandOn(stand);
	EXPECT_FALSE(ShowsDanger(object));
	stand.SetActive(true);
	stand.SetBlackoutPercent(40);

	// The pause comes before the reveal, which therefore has to run on time that a pause doesn't
	// stop.
	Get<IPauseService>().RequestPause(KeyOf<UnitStandsTest>);
	stand.SetNextPercent(100);
	// After 55 frames nothing has moved yet. At 90 the light is half way from 0.4 to 1, which is
	// 0.7, and by 150 it is full.
	Game.Engine.Frames(55);
	EXPECT_EQ(LitShare(object), 0.4f);
	Game.Engine.Frames(35);
	EXPECT_NEAR(LitShare(object), 0.7f, 0.05f);
	Game.Engine.Frames(60);
	EXPECT_NEAR(LitShare(object), 1, 0.02f);

	// Black for the old hero, so that a light of 1 can only belong to the new one. A single child
	// means that the old model is gone.
	stand.SetBlackoutPercent(0);
	Look(CharacterId::Korvex).StandOn(stand);
	Game.Engine.Frames(1);
	EXPECT_EQ(LitShare(object), 1) << "the next one is whole";
	EXPECT_EQ(object.FindChild("CharacterRoot")->ChildCount(), 1);
	stand.SetCharacter(nullptr, nullptr, {});
	EXPECT_EQ(object.FindChild("CharacterRoot")->ChildCount(), 1) << "nobody takes his place";
}

TEST_F(UnitStandsTest, EveryHeroHasAPlaceWhereHeIsShownWhenHeIsNew)
{
	auto& stand = Get<ICharacterStandProgression>();
	for (const CharacterId& hero : {CharacterId::Korvex, CharacterId::Varu, CharacterId::VuvaVor, CharacterId::Zuveruzo,
			 CharacterId::Vurever, CharacterId::Zovozizad, CharacterId::Ruved})
		EXPECT_NO_THROW(Look(hero).StandOn(stand)) << hero.View();
	// Korvex's look with another preset: a unit that has no place on the stand is refused with an
	// exception.
	auto thug = Look(CharacterId::Korvex);
	thug.Preset = Get<IUnitsDatabase>().Get(UnitId("Thug"));
	EXPECT_THROW(thug.StandOn(stand), InvalidOperationException);
}

TEST_F(UnitStandsTest, HeroesInRewardsDontSeeEachOther)
{
	auto& factory = Get<IProgressionRewardUnitStandFactory>();
	const IProgressionUnitStandVisualInfo info{.CameraOffset = {0, 1, -3}, .CameraFOV = 35};
	// A Ref turns false once its object is destroyed, which is how the end of the test tells the
	// dead stand from the living one.
	std::vector<Ref<IProgressionRewardUnitStand>> stands;
	std::vector<Vector3> places;
	auto picture = std::make_shared<RenderTexture>(512, 512);
	for (int i = 0; i < 2; ++i)
	{
		stands.push_back(factory.Spawn(GameObjectAssetId("ProgressionRewardUnitStand"), info));
		// Stands are set 100 apart along x by their order, which keeps one hero out of the other's
		// picture.
		stands[i]->SetPositionByOrder(i);
		Look(CharacterId::Vurever).StandOn(*stands[i]);
		EXPECT_FALSE(ShowsDanger(dynamic_cast<Component&>(*stands[i]).Object()));
		places.push_back(dynamic_cast<Component&>(*stands[i]).Object().Position());
	}
	EXPECT_NEAR(places[1].x - places[0].x, 100, 0.01f);
	stands[0]->SetRenderTexture(picture);
	// The stand releases the texture it was given, even though the test still holds it.
	stands[0]->Kill();
	EXPECT_TRUE(picture->IsReleased);
	EXPECT_FALSE(stands[0]);
	EXPECT_TRUE(stands[1]);
}
