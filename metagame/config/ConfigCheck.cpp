/*
 * Reports faults in the loaded configuration by two routes. The domain functions run first and
 * register ids while they test their own rules; then a walk over the whole root comes back to
 * `Visit` for each value, which compares ids with those registered and looks for negative numbers
 * and empty list places. Both routes end in `Tell`, where the current advice state decides how
 * serious the finding is.
 */
#include "metagame/config/ConfigCheck.h"

#include "base/text/NearestName.h"
#include "metagame/config/GameConfig.h"

namespace rooftop {

void ConfigCheck::Tell(const Description& type, const void* place, std::string_view message)
{
	// Advice is added as an error and checking goes on; other findings are handed to `Refuse`.
	if (_isAdvice)
		_reader.AddError(type, place, message);
	else
		_reader.Refuse(type, place, message);
}

bool ConfigCheck::Visit(const Description& type, const void* value)
{
	if (type.Shape == Shape::Word)
		CheckId(type, value);
	if (type.Shape == Shape::Record)
		CheckNumbers(type, value);
	if (type.Shape == Shape::List && type.Element->Shape == Shape::Owned)
		for (std::size_t i = 0; i < type.List->Count(value); ++i)
			if (const void* item = type.List->At(const_cast<void*>(value), i); !HeldBy(*type.Element, item))
				Tell(*type.Element, item, "This is missing.");
	// False for a record given to `Ignore`, which tells the walk to leave out its contents.
	return !_ignored.contains(value);
}

bool ConfigCheck::Knows(const Description& type, const void* id) const
{
	const auto defined = _defined.find(&type);
	std::string text;
	// An id passes if its kind was never defined, if it can't be written as text or if it is
	// empty. Only a written, unknown id of a defined kind fails.
	return defined == _defined.end() || !type.Word->Write(id, text) || text.empty() || defined->second.contains(text);
}

// The id may be missing in another file.
std::string ConfigCheck::HintAtDefinitions(const Description& type, const void* id) const
{
	const auto definition = _definitions.find(&type);
	const std::string place = definition == _definitions.end() ? "" : _reader.PlaceOf(*definition->second.first, definition->second.second);
	// Cuts the place after its last colon, so "shop:12" becomes "shop:". Without a colon, npos + 1
	// wraps to 0, the file stays empty and no hint is given.
	const std::string file = place.substr(0, place.rfind(':') + 1);
	return file.empty() || _reader.PlaceOf(type, id).starts_with(file) ? "" : Format(" See {0}.", place);
}

void ConfigCheck::CheckId(const Description& type, const void* id)
{
	if (Knows(type, id))
		return;
	std::string text;
	type.Word->Write(id, text);
	// `at` can't throw here, since `Knows` is false only for kinds that are in `_defined`.
	const NearestName meant(text, _defined.at(&type), std::identity());
	Tell(type, id, Format("There is no \"{0}\".{1}{2}", text, meant.Question(), HintAtDefinitions(type, id)));
}

// Only what says where and how something stands may be below 0, not what is counted, paid or waited for.
void ConfigCheck::CheckNumbers(const Description& record, const void* value)
{
	const auto isBelowZero = [](const Description& type, const void* number) {
		return (type.Shape == Shape::Int && *static_cast<const int*>(number) < 0)
			|| (type.Shape == Shape::Float && *static_cast<const float*>(number) < 0)
			|| (type.Shape == Shape::Double && *static_cast<const double*>(number) < 0);
	};
	for (const Member& member : AllMembers(record))
	{
		// One-letter names, offsets and angles may be negative.
		const bool isPlace = member.Name.size() == 1 || member.Name.find("Offset") != member.Name.npos
			|| member.Name.find("Angle") != member.Name.npos;
		const bool isSwitchedOff = member.Name == "ResolutionScale"; // below 0 the screen's own resolution stays
		if (!isPlace && !isSwitchedOff && isBelowZero(*member.Type, member.In(value)))
			Tell(*member.Type, member.In(value), "This must be at least 0.");
	}
}

void CheckDomains(const GameConfig& config, ConfigCheck& check)
{
	// A domain left out of this list defines no ids, so references to its kinds would pass
	// unnoticed.
	for (auto* checkDomain : {CheckAds, CheckBattlePass, CheckDailyRewards, CheckEnemies, CheckFeatures, CheckGadgets,
			CheckHeroes, CheckMissions, CheckProgress, CheckPromotions, CheckQuality, CheckRewards,
			CheckSettings, CheckShop, CheckSkills, CheckSkins, CheckWorld})
		checkDomain(config, check);
}

void CheckGameConfig(const GameConfig& config, ConfigCheck& check)
{
	// This must come first: while no ids are defined, `Knows` accepts all of them. The check keeps
	// pointers into `config`, which must therefore outlive it.
	CheckDomains(config, check);
	check.CheckReferences(config);
}

} // namespace rooftop
