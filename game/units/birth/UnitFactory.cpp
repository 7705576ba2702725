/*
 * Builds the units of all teams and announces them. Each spawn goes through Create, which makes an
 * inactive body with its own container of services and lets Build add the name, skin, stats,
 * combat and scene attributes. Only then does the spawn method activate the body and tell the
 * listeners, so they meet a finished unit. _unitIndex counts the units other than the player, and
 * _firstOfMission remembers where that count stood when the mission began.
 */
#include "game/units/birth/UnitFactory.h"

#include "base/Log.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/core/IAssetDatabase.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/ISceneService.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/GameFlowSignals.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/SceneAttributeConfigs.h"
#include "game/units/Skin.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitTemplatesSettings.h"
#include "game/units/parts/Unit.h"
#include "metagame/config/enemies/IEnemyConfiguration.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"

namespace rooftop {

// The subscription moves the start of the count at each PrepareCameraSignal, while _unitIndex
// itself runs on, so names don't repeat from one mission to the next.
UnitFactory::UnitFactory(Container& services, const UnitTemplatesSettings& templates,
	const SceneAttributeConfigs& sceneAttributes, const ISceneService& scenes, const IAssetDatabase& assets,
	const ICharacterProvider& heroes, const ICharacterSkinSetProvider& heroSkins, const IEnemyConfiguration& enemies,
	const ICampaignLevelProvider& campaign)
	: _services(services), _templates(templates), _sceneAttributes(sceneAttributes), _scenes(scenes), _assets(assets),
	  _heroes(heroes), _heroSkins(heroSkins), _enemies(enemies), _campaign(campaign),
	  _nextMission(services.Signals().Subscribe<PrepareCameraSignal>([this] { _firstOfMission = _unitIndex; }))
{
}

IUnit& UnitFactory::SpawnPlayer(Preset preset, const Vector3& position, const Quaternion& rotation,
	float healthNormalized, int skillEnergy)
{
	Unit& unit = Create(UnitType::Player, preset, position, rotation, skillEnergy);
	unit.Health().SetNormalize(healthNormalized);
	// The player is stored and active before anybody hears of it. Listeners for units in general
	// are told before those for the player.
	_player = unit;
	unit.Object().SetActive(true);
	_unitSpawned.Tell(unit);
	_playerSpawned.Tell(unit);
	return unit;
}

IUnit& UnitFactory::SpawnPlayerCompanion(Preset preset, const Vector3& position, const Quaternion& rotation)
{
	// A companion is a neutral unit in every respect: it has the same template and stats, and
	// isn't announced as a player.
	return SpawnNeutral(std::move(preset), position, rotation);
}

IUnit& UnitFactory::SpawnNeutral(Preset preset, const Vector3& position, const Quaternion& rotation)
{
	Unit& unit = Create(UnitType::Neutral, preset, position, rotation, 0);
	unit.Object().SetActive(true);
	_unitSpawned.Tell(unit);
	return unit;
}

IUnit& UnitFactory::SpawnEnemy(Preset preset, const Vector3& position, const Quaternion& rotation, BotsBrainId brain,
	EnemyGroupId group, bool isActivated)
{
	Unit& unit = Create(UnitType::Enemy, preset, position, rotation, 0);
	// GiveName has already raised the index, so the number starts at 1: if the mission began at
	// 12, its first unit makes 13 - 12. Neutral units use up numbers too.
	if (IEnemyController* mind = unit.EnemyController())
		mind->SetSettings(preset->BehaviourConfig, brain, group, _unitIndex - _firstOfMission);
	// An enemy that isn't activated is announced all the same, so listeners can receive one that
	// is still inactive.
	if (isActivated)
		unit.Object().SetActive(true);
	_unitSpawned.Tell(unit);
	return unit;
}

Unit& UnitFactory::Create(UnitType team, const Preset& preset, const Vector3& position, const Quaternion& rotation,
	int skillEnergy)
{
	// The unit gets a container of its own on top of the game's, and its signals are declared
	// before a body is made that may need them.
	auto services = std::make_unique<Container>(_services);
	DeclareUnitSignals(services->Signals());
	Container& unitServices = *services;
	SceneObject& body = Scenes::Current().Instantiate(TemplateOf(team),
		{.Position = position, .Rotation = rotation, .Services = &unitServices, .IsActive = false});
	// From here the body owns the container, so the services last as long as the unit. The
	// reference above stays valid, since only the pointer moves.
	body.Keep(std::move(services));
	try
	{
		Lifecycle::Current().Create(body); // or else a unit that is never activated wouldn't hear of its end
		// Each template must have a Unit on it.
		Unit& unit = *body.Find<Unit>();
		Build(unit, preset, unitServices, skillEnergy);
		return unit;
	}
	catch (...)
	{
		// A unit that is half built goes away before the error reaches the caller. A skin that is
		// wrongly configured doesn't lead here, because Dress deals with that itself.
		body.Destroy();
		throw;
	}
}

const SceneObject& UnitFactory::TemplateOf(UnitType team) const
{
	// Teams that aren't picked out below use the template for neutral units.
	const SceneObject* found = _templates.NpcTemplate.get();
	if (team == UnitType::Player)
		found = _templates.PlayerTemplate.get();
	else if (team == UnitType::Enemy)
		found = _templates.EnemyTemplate.get();
	if (!found)
		throw ConfigurationException(Format("There is no template for units of the team {0}.", team));
	return *found;
}

void UnitFactory::Build(Unit& unit, const Preset& preset, Container& services, int skillEnergy)
{
	unit.SetActive(false);
	auto* body = unit.Object().Find<IUnitBody>();
	// A radius of 0 or less in the preset leaves the template's own radius.
	if (body && preset->ColliderRadius > 0)
		body->SetRadius(preset->ColliderRadius);
	GiveName(unit, *preset);
	Dress(unit, *preset);
	GiveStats(unit, preset, skillEnergy);
	if (auto* combat = unit.Object().Find<ICombatManager>())
		combat->Build(*preset, services);
	GiveSceneAttributes(unit);
	// Comes last, when the skin, stats and attributes are in place.
	unit.Initialize(*preset);
}

void UnitFactory::GiveName(Unit& unit, const UnitPreset& preset)
{
	// The player keeps the name of the template and takes no number, so it doesn't shift the count
	// of the others.
	if (unit.Team() == UnitType::Player)
		return;
	const char* kind = unit.Team() == UnitType::Neutral ? "NPC" : "Enemy";
	const std::string look = preset.Skin && preset.Skin->Prefab ? preset.Skin->Prefab->Name() : std::string();
	// The index is used before it is raised: at 4, an enemy with the prefab "Thug" becomes
	// "Enemy(4)_Thug" and the next unit gets 5. Without a prefab the name ends with the
	// underscore.
	unit.Object().SetName(Format("{0}({1})_{2}", kind, _unitIndex++, look));
}

// Puts the skin on the unit. If that fails, the unit lives without one, and the log says why.
void UnitFactory::Dress(Unit& unit, const UnitPreset& preset) const
try
{
	std::shared_ptr<const Skin> skin = preset.Skin;
	CharacterSkinId skinId;
	if (unit.Team() == UnitType::Player)
	{
		// The player's skin is the one chosen for the hero and replaces the preset's. For the
		// others the id keeps its default.
		skinId = _heroes.Get(CharacterId(preset.Id))->CurrentSkin();
		skin = _assets.GetScriptableObject<Skin>(_heroSkins.Get().GetSkin(skinId).SkinAssetId); // his skin, owned or not
	}
	// Having no skin is no error here: the unit goes on without one and nothing is logged.
	if (!skin)
		return;
	unit.SetSkin(*skin, skinId);
	unit.Animator().SetStyles(preset.Styles, true);
}
catch (const ConfigurationException& error)
{
	// Other kinds of errors aren't caught here and make Create destroy the unit.
	Log::Current().WriteException(error, unit.Object().Path());
}

void UnitFactory::GiveStats(Unit& unit, const Preset& preset, int skillEnergy) const
{
	// Neutral units share these fixed stats, so their presets need no entry among the heroes or
	// the enemies.
	static const Stat neutral[] = {{StatsUtility::BaseHealth, 1}, {StatsUtility::BaseDamageMultiplier, 1}};
	switch (unit.Team())
	{
		case UnitType::Player:
			return unit.Stats().InitStats(preset, _heroes.Get(CharacterId(preset->Id))->Stats().Items(), skillEnergy);
		case UnitType::Enemy:
			// Enemy stats are looked up for the campaign level at the time of the spawn, so one
			// preset can give different stats on different levels.
			return unit.Stats().InitStats(
				preset, _enemies.GetStats(preset->Id, _campaign.CurrentLevel()).Items(), skillEnergy);
		case UnitType::Neutral:
			return unit.Stats().InitStats(preset, neutral, skillEnergy);
	}
}

void UnitFactory::GiveSceneAttributes(Unit& unit) const
{
	const auto* scene = _sceneAttributes.GetSceneAttributeConfigBySceneId(_scenes.CurrentSceneId());
	// Only the player is told apart, so neutral units get the same attributes as enemies. A scene
	// without a configuration adds none.
	if (scene)
		unit.State().Attributes().TryApply((unit.Team() == UnitType::Player ? scene->Player : scene->Enemy).Items());
}

} // namespace rooftop
