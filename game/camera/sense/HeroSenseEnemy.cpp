/*
 * Lights up an enemy by writing the configured look into the outline found below his current skin,
 * then switching outline and see-through on through the skin's highlight. The reset goes through
 * the same highlight but leaves the look in place. Each step first asks for the unit, and does
 * nothing when he is gone. The alert hangs on his head bone.
 */
#include "game/camera/sense/HeroSenseEnemy.h"

#include "base/Log.h"
#include "engine/animation/HumanBone.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/sense/HeroSenseObjectsSetConfig.h"
#include "game/missions/IndicatorType.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitComponent.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(HeroSenseEnemy, BaseHeroSenseObject)

void HeroSenseEnemy::WhenCreated() { Object().SetLayer(Layers::Current().Find(LayerName::EnemyDetectableObject)); }

IUnit* HeroSenseEnemy::Unit() const
{
	// Looked up on the first call that needs it and then kept. The field is mutable because this
	// const method fills it.
	if (!_unit.IsSet())
		_unit = UnitOf(*this);
	return _unit.Get();
}

// The id is the name of the object that carries the unit's body, so it is only as unique as that
// name.
std::string HeroSenseEnemy::Id() const { return UnitOf(*this).Body().Transform().Name(); }

IndicatorType HeroSenseEnemy::IndicatorType() const { return IndicatorType::EnemyAlert; }

void HeroSenseEnemy::SetHighlightSettings()
{
	const IUnit* unit = Unit();
	if (!unit)
		return;
	// The outline is searched for again at each highlight, so after a change of skin the new one
	// is lit rather than the one remembered in Outline.
	const SceneObject* skin = unit->Skin().Transform();
	Outline = skin ? skin->Find<OutlineHighlight>() : nullptr;
	if (!Outline)
	{
		// Without an outline none of the settings below can be written, so the enemy stays unlit
		// and the log names the path of the object to look at.
		Log::Current().Write(LogType::Error, "Check the outline effect of this hero-sense enemy.", Object().Path());
		return;
	}
	const HeroSenseObjectConfig& config = HighlightConfig();
	Outline->OutlineColor = config.HighlightColor;
	Outline->OutlineVisibility = OutlineVisibility::WhereHidden;
	Outline->OutlineWidth = config.OutlineWidth;
	Outline->OutlineDownsampling = config.OutlineDownsampling;
	Outline->SeeThroughColor = config.SeeThroughColor;
	Outline->SeeThroughBorderWidth = config.SeeThroughBorderWidth;
	Outline->SeeThroughIntensity = config.SeeThroughIntensity;
	Outline->SeeThroughNoise = config.SeeThroughNoise;
	// Switched on only after the whole look is written, so that the outline doesn't start to show
	// with the values of an earlier highlight.
	unit->Skin().Highlight().SetOutline(config.EnableOutline, config.OutlineActivationDuration);
	unit->Skin().Highlight().SetSeeThrough(config.SeeThroughMode);
}

void HeroSenseEnemy::ResetHighlightSettings()
{
	if (const IUnit* unit = Unit())
	{
		// Outline isn't touched here, so this also works if no outline was found before.
		unit->Skin().Highlight().SetOutline(false, HighlightConfig().OutlineDeactivationDuration);
		unit->Skin().Highlight().SetSeeThrough(SeeThroughMode::Never);
	}
}

void HeroSenseEnemy::ShowAlert()
{
	// An enemy who is gone, or whose skin has no head bone, gives no alert.
	if (IUnit* unit = Unit())
		if (SceneObject* head = unit->Skin().GetBone(HumanBone::Head))
			TellAlert(*head, unit);
}

} // namespace rooftop
