/*
 * Loads the content and looks for optional members that are empty wherever they occur, then
 * compares them with the lists of reasons below. A content check hands each loaded asset to a
 * Filling, which walks through its record and notes per "Owner.Member" whether any value was
 * there. The pointer asked joins the two and is set only while this test loads. The test fails
 * both ways: for an empty member without a reason, and for a filled one that still has a reason.
 */
#include "base/Context.h"
#include "base/records/Walk.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentFolder.h"

#include <algorithm>
#include <map>
#include <set>

// An optional part that no content fills has never been tried by anybody, and nothing says so.

using namespace rooftop;

namespace {

// Code fills these.
const std::set<std::string_view> FilledByCode = {"DebugFightMissionConfig.UnitGroups",
	"DefendUnitPhaseConfig.DefentUnitInitialPosition", "GameConfig.Indexes", "InAppPurchase.iOsId",
	"InteractUnitPhaseConfig.MissionStartPoint", "InteractableObjectConfig.SpawnPointId", "Label.Corners",
	"Material.TextureOffsets", "Material.Vectors", "Mesh.Normals", "Mesh.TextureCoordinates", "Polyline.Points",
	"RawImage.Texture", "ReachPointPhaseConfig.PhaseCompleteActions", "SetMusicThemePhaseConfig.Enemies", "TargetGroup.Targets",
	"VideoPlayer.Clip", "WavePhaseConfig.EnemyGroupId", "WavePhaseConfig.SpawnPointId"};

// What only whoever really draws and vibrates needs.
const std::set<std::string_view> OnlyDrawn = {"CharacterVignetteMaterialSettings.Material", "EffectPreset.CustomMeshName",
	"GrayscaleController.Materials", "HapticEffectPlatformPreset.HapticClip", "LightProbe.Coefficients",
	"RenderSettings.CustomReflection", "RenderSettings.LightProbes", "RenderSettings.Lightmaps",
	"TimeModeSystem.UnlitShaderNames"};

// For other stores and countries.
const std::set<std::string_view> ForOtherStores = {"ServiceData.appleId", "ServiceData.leaderboardId",
	"Tier2EventFilterSettings.ExcludeCountries", "Tier2EventFilterSettings.ExcludeEvents",
	"Tier3EventFilterSettings.ExcludeCountries", "Tier3EventFilterSettings.ExcludeEvents",
	"Tier3EventFilterSettings.ExcludeUserSamples"};

// These wait for an author who needs them. He takes them out here.
const std::set<std::string_view> NotNeededYet = {"AbstractInteractableObject.IdleActions", "AbstractUnitAnimator.BonesMap",
	"AcceptDialogPhaseConfig.ExitPhaseInteraction",
	"AnimationDuration.Duration", "AnimationDuration.DurationAfterHit",
	"AnimatorActionsSettings.DisableActions", "ArenaFightMissionConfig.BotsBrainConfig",
	"ArenaFightMissionConfig.TemporaryCharacterContent", "ArenaFightMissionConfig.TemporarySkillContents",
	"ArenaStage.BotsBrainConfig", "BannedTechniqueModificator.DamageAttributes",
	"BannedTechniqueModificator.Effect", "BuildSpritesConfig.AdditionalLogoImage",
	"CarChaseMissionConfig.OverrideWebHandleSizeForCharacter", "CarConfiguration.ExtraRotationSpeedCurve",
	"ChangeAttributeReactionData.AddAttributes", "ChaseCarStage.RocketSkillTutorialTag", "CharacterObtainedScreenConfig.Excluded",
	"CharacterResourceConfig.Overrides", "ComboModel.FinalAttackBlockerAttributes",
	"CounterReactionPassiveSkillModel.InstantAttributes", "DefendObjectMissionConfig.BotsBrainConfig",
	"DefendObjectStage.BotsBrainConfig", "DefendUnitPhaseConfig.TargetBrainConfig",
	"DeliveryMissionConfig.FailedDeliveryRewards", "DeliveryMissionConfig.SpawnPointIndicators",
	"DeliveryMissionConfig.StartPoint", "DeliveryPointConfig.Indicators", "DeliveryStage.SpawnPointIndicators",
	"DeliveryStage.StartPoint", "EngineSettings.Scenes", "EquipmentItemConfig.SkinId", "FadePopupView.ShowParameter",
	"FightStage.BotsBrainConfig",
	"FlameStrikeSkillModel.ExplodeSound", "FlightMovementSettings.LiftForceSkillModel",
	"HealthBarConfiguration.LowHealthAlpha", "HealthPickup.PickupEffect",
	"HeroSenseLootBox.BoxId", "IProgressionCounterConfig.MaxValue", "IncreaseDamageModificator.DamageAttributes",
	"IsActiveSkillAvailableConfig.ExcludeUnitAttributes", "KillAllEnemiesSkillModel.ExcludedUnits",
	"MotorbikeSkillModel.ExplosionSound", "PositionLinkRebinder.TargetBonePath",
	"PremiumShopProductVisualConfig.LocalizedPriceInfoKey",
	"QualitySettingsConfig.SceneFallbackConfigSet", "ReachPointMissionConfig.SpawnPointIndicators",
	"ReachPointPhaseConfig.SpawnPointIndicators", "RegularShopProductVisualConfig.LocalizedPriceInfoKey",
	"RoadSystemMask.Lanes", "RoadSystemMask.Without", "SceneAttributeConfigs.SceneAttributes",
	"SearchUnitConfig.CustomSearchConfig", "SearchUnitConfig.UnitSearchConditions",
	"ShowHealthBarAnimationConfiguration.SeparatorScalePattern", "SkillInSequence.Condition", "SkillTreeAnchor.BackGround",
	"SkillTutorialSequence.CompleteConditions", "SkillTutorialStep.CompleteActions",
	"SkinnedWeaponPreset.PresetsBySkin",
	"SuitcaseConfig.ExcludeDropOnMissionEnvironments", "ThirdPersonMovementSettings.BeginClimbSettings",
	"ThirdPersonMovementSettings.ClimbSettings", "ThirdPersonMovementSettings.GliderSettings",
	"ThirdPersonMovementSettings.ParachuteSettings", "ThrowContainerSkillModel.SpawnBonePath",
	"TimelineCinematicReachPointMissionConfig.AttributesToAdd",
	"TimelineCinematicReachPointMissionConfig.AttributesToRemove", "TimelineCinematicReachPointMissionConfig.Equipment",
	"TimelineCinematicReachPointMissionConfig.SceneId", "TimelineCutsceneStage.AttributesToAddOnStartStage",
	"TimelineCutsceneStage.AttributesToRemoveOnFinishStage", "TimelineFightMissionConfig.AttributesToAdd",
	"TimelineFightMissionConfig.AttributesToRemove", "TimelineWebIntroTutorialMissionConfig.AttributesToAdd",
	"TimelineWebIntroTutorialMissionConfig.AttributesToRemove", "UIScalableObject.StopEvent",
	"UnitAttributesModificationHandler.AddAttributes", "UnitDetectorAreaCollider.ExitActions", "UnitRebinder.CharacterId",
	"UnitStage.CounterReactions", "UpdatableText.Frase", "UpdatableText.Pattern",
	"WallRunningMovementStateSettings.UnlockDirectionPattern", "WavePhaseConfig.BotsBrainConfig",
	"WeaponPreset.LeftHandBone", "WeaponPreset.RightHandBone", "WeaponUnitSettings.CounterReactions"};

// Notes which members of all that is authored hold something somewhere.
class Filling final : public Visitor
{
public:
	// Assets without a record have no described members to look at and are passed over.
	void See(const Asset& asset)
	{
		if (asset.Record)
			Walk(*asset.Kind, asset.Record.get(), *this);
	}

	// A member enters as soon as a record that has it is visited, filled or not. Members of kinds
	// that the walk never meets are not in here, so the test doesn't judge them.
	std::map<std::string, bool> IsFilled;

private:
	// The result tells the walk whether to go on into this value.
	bool Visit(const Description& type, const void* value) override
	{
		// Many records can hold the same asset. The insertion succeeds only the first time, so it
		// is walked through once from here, and assets that refer to each other can't keep the
		// walk going in circles.
		if (type.Shape == Shape::Asset)
			return _seen.insert(HeldBy(type, value)).second;
		// The entry starts as false and |= never takes back a true: empty, filled, empty ends as
		// filled. AllMembers brings the inherited members too.
		if (type.Shape == Shape::Record)
			for (const Member& member : AllMembers(type))
				if (IsOptional(*member.Type))
					IsFilled[NameOf(type, member)] |= IsThere(*member.Type, member.In(value));
		return true;
	}

	// References lead to parts of the same template, which many find by themselves.
	static bool IsOptional(const Description& type)
	{
		// A list is judged by its elements, so a list of references is left out just as a single
		// reference is.
		const Shape shape = (type.Shape == Shape::List ? *type.Element : type).Shape;
		// This relies on the order of the enumerators in Shape: whatever stands before Word is
		// never optional. A record held by value is always there, and its own members are judged
		// when the walk reaches it.
		return type.Shape >= Shape::Word && type.Shape != Shape::Record && shape != Shape::Reference;
	}

	// Names a member after the kind that declares it, not the one that inherits it. So all derived
	// kinds share one entry, and it is enough if one of them fills it. The lists above must use
	// the same name.
	static std::string NameOf(const Description& kind, const Member& member)
	{
		const auto has = [&](const Description& owner) {
			return std::ranges::find(owner.Record->Members, member.Name, &Member::Name) != owner.Record->Members.end();
		};
		const Description* owner = &kind;
		// The member comes from AllMembers of this kind, so it or one of its bases has it and the
		// climb ends before Base runs out.
		while (!has(*owner))
			owner = owner->Record->Base;
		return Format("{0}.{1}", owner->Name, member.Name);
	}

	// What counts as filled depends on the shape: a text that isn't empty, a list or map with at
	// least one element, or something held at all.
	static bool IsThere(const Description& type, const void* value)
	{
		switch (type.Shape)
		{
			case Shape::Word:
			{
				// A word is turned into its text first, so that words of different types can be
				// judged alike, by whether anything is written.
				std::string text;
				WriteKey(type, value, text);
				return !text.empty();
			}
			case Shape::List: return type.List->Count(value) > 0;
			case Shape::Map: return type.Map->Count(value) > 0;
			default: return HeldBy(type, value);
		}
	}

	// Kept for all assets of a load, not for each anew, since they share much of what they hold.
	std::set<const void*> _seen;
};

// Null except during the load of the test below. The check is made before any test runs and can't
// be handed the Filling directly.
Filling* asked = nullptr;

// Runs as part of a load, when all assets are there. It reports nothing itself and leaves the
// judgement to the test.
const ContentCheck collectFilled([](const Assets&, const AssetLibrary& loaded, ContentReader&) {
	// Other loads in the same program pass here as well and must not be noted.
	if (asked)
		for (const Asset& asset : loaded.Assets)
			asked->See(asset);
});

} // namespace

TEST(UnfilledMembers, HaveAReason)
{
	Context fresh;
	Filling filling;
	// This must be set before Load, which runs the check, and taken back after it, because the
	// Filling lives only as long as this test.
	asked = &filling;
	Assets::Current().Load(FindContentFolder());
	asked = nullptr;
	std::string unfilled, filled;
	for (const auto& [member, isFilled] : filling.IsFilled)
	{
		const bool hasReason = FilledByCode.contains(member) || OnlyDrawn.contains(member) || ForOtherStores.contains(member)
			|| NotNeededYet.contains(member);
		// Equal means wrong in both cases. An empty member without a reason is false and false and
		// goes to unfilled. If content began to fill "Polyline.Points", it would be true and true
		// and go to filled, until its reason is taken out.
		if (isFilled == hasReason)
			(isFilled ? filled : unfilled).append(member).append(" ");
	}
	EXPECT_EQ(unfilled, "") << "No file in content/ fills these. Author one, or say above why there is none.";
	EXPECT_EQ(filled, "") << "These need no reason any more.";
}
