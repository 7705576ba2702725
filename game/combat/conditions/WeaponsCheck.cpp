/*
 * Goes through the behaviour config of each loaded unit preset that has one, and reports a
 * WeaponCondition that can't be met with the preset's own Weapons. CheckWeapons makes a new
 * visitor for each preset, since the visitor holds the one enemy it compares with.
 */
#include "base/records/ContentReader.h"
#include "base/records/Walk.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "game/combat/conditions/FighterConditions.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

namespace {

// Finds attacks for which an enemy must hold a weapon that he never brings.
class WeaponsCheck final : public Visitor
{
public:
	WeaponsCheck(const UnitPreset& enemy, ContentReader& reader) : _enemy(enemy), _reader(reader) {}

private:
	bool Visit(const Description& type, const void* value) override
	{
		if (&type == DescriptionOf<WeaponCondition>())
			Check(*static_cast<const WeaponCondition*>(value));
		return type.Shape != Shape::Asset;
	}

	void Check(const WeaponCondition& asked)
	{
		// A condition that wants empty hands or names no preset raises no error. Presets are
		// compared by pointer, so an equal copy wouldn't count.
		if (asked.IsEquipped && asked.WeaponPreset && std::ranges::find(_enemy.Weapons, asked.WeaponPreset) == _enemy.Weapons.end())
			_reader.AddError(asked, "Whoever fights like this doesn't bring the weapon: see the Weapons of his preset.");
	}

	const UnitPreset& _enemy;
	ContentReader& _reader;
};

void CheckWeapons(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const UnitPreset* enemy : loaded.All<UnitPreset>())
		if (enemy->BehaviourConfig)
		{
			WeaponsCheck check(*enemy, reader);
			Walk(*DescriptionOf<EnemyBehaviourConfig>(), enemy->BehaviourConfig.get(), check);
		}
}

const ContentCheck weaponsCheck(&CheckWeapons);

} // namespace

} // namespace rooftop
