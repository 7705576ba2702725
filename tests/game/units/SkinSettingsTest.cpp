/*
 * Drives a spawned thug's skin and animator by hand and checks what follows from it. Parts of the
 * skin are shown through their mesh element, or by bone settings that react to the names of
 * animator events. Flows can wait for such an event too. In both uses the names have to match
 * exactly, capitals included.
 */
#include "engine/flow/Flows.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/units/AvatarElementContainer.h"
#include "game/units/IUnit.h"
#include "game/units/WaitForAnimatorEvent.h"
#include "game/units/animator/AbstractUnitAnimator.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

struct SkinSettingsTest : UnitWorld
{
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 5});
	// Animator and Skin refer into Thug, so they have to stay below it.
	IUnitAnimator& Animator = Thug.Animator();
	UnitSkin& Skin = Thug.Skin();
};

} // namespace

TEST_F(SkinSettingsTest, APartOfTheSkinIsShownAndFaded)
{
	SceneObject& web = *Skin.GetBone("Web");
	// This skin has no glider. Enabling one is allowed, does nothing and leaves the web hidden.
	Skin.SetElementEnabled(AvatarMeshElement::Glider, true);
	EXPECT_FALSE(web.IsActive());
	Skin.SetElementEnabled(AvatarMeshElement::Web, true);
	EXPECT_TRUE(web.IsActive());
	Skin.GetElementContainer(AvatarMeshElement::Web)->SetMaterialFloat(ShaderProperty("_Opacity"), 0.5f);
	EXPECT_EQ(web.Find<Renderer>()->OwnMaterial().Floats[ShaderProperty("_Opacity")], 0.5f);
	EXPECT_EQ(Skin.GetElementContainer(AvatarMeshElement::Glider), nullptr);
}

TEST_F(SkinSettingsTest, ClipsShowAndHideBones)
{
	auto settings = Make<AnimatorBoneSettings>();
	settings->BoneName = "Web";
	settings->EnableEvent = AnimatorEventName("spin");
	settings->DisableEvent = AnimatorEventName("tear");
	// The cast to a reference throws if the animator is of another kind, so the test can't go on
	// without its settings.
	dynamic_cast<AbstractUnitAnimator&>(Animator).BoneSettings.Add(std::move(settings));
	Animator.AnimatorEvent("spin");
	EXPECT_TRUE(Skin.GetBone("Web")->IsActive());
	// Another spelling leaves the bone as it is.
	Animator.AnimatorEvent("Tear");
	EXPECT_TRUE(Skin.GetBone("Web")->IsActive());
	Animator.AnimatorEvent("tear");
	EXPECT_FALSE(Skin.GetBone("Web")->IsActive());
}

TEST_F(SkinSettingsTest, AFlowWaitsForExactlyItsEvent)
{
	Flows flows;
	Task<> wait = flows.Start(WaitForAnimatorEvent(Animator, AnimatorEventName("throw")));
	Animator.AnimatorEvent("Throw");
	// The flow gets time to run after the wrong event, or its still being pending would prove
	// nothing.
	Pass(0.1f);
	EXPECT_TRUE(wait.IsPending());
	Animator.AnimatorEvent("throw");
	Pass(0.1f);
	EXPECT_FALSE(wait.IsPending());
}
