/*
 * Looks through loaded content for skills that a hero could never get, see or start, and for
 * searches and blows that can't work, and reports each find to the ContentReader.
 * CheckSkillsOfUnits() is the entry: it goes over searches, unit presets, combos and attacks, then
 * hands each hero to CheckHero(), which brings together his preset, his Decoder, his buttons and
 * what the config sells. The helpers change nothing in the content. Offers and sets of keys just
 * point into it, so they must not outlive it.
 */
#include "base/records/ContentReader.h"
#include "base/records/Json.h"
#include "base/records/Walk.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentRule.h"
#include "game/movement/PlayerInputSettings.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/skills/SkillModel.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/skills/finishers/FatalitySkills.h"
#include "game/skills/groups/OrderedSkillGroupSkill.h"
#include "game/skills/groups/SkillsSequenceSkill.h"
#include "game/skills/launch/ActiveSkillsUsageSequence.h"
#include "game/skills/melee/AttackSkill.h"
#include "game/skills/melee/ComboAttackSkill.h"
#include "game/skills/webs/WebSkillLauncher.h"
#include "game/units/IUnitCondition.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"

#include <algorithm>
#include <set>
#include <unordered_set>

namespace rooftop {

RULE(SkillConfig, Id, Defines("skill to buy"))

namespace {

using ActiveSkills = List<std::shared_ptr<const ActiveSkillModel>>;

// The skills that this one starts in its own place; null for all others.
const ActiveSkills* FindMembers(const ActiveSkillModel* skill)
{
	// A null skill stays null through each cast and ends at the last return, so callers needn't
	// test it first.
	if (const auto* group = dynamic_cast<const OrderedSkillGroupModel*>(skill))
		return &group->OrderedSkillModels;
	if (const auto* fatality = dynamic_cast<const FatalitySkillModel*>(skill))
		return &fatality->FatalityList;
	if (const auto* launcher = dynamic_cast<const FatalityLauncherModel*>(skill))
		return &launcher->Fatality;
	return nullptr;
}

// Of two skills that run, the first in the list hears the buttons. That must be the member, not the group that started it.
void CheckGroups(const ActiveSkills& skills, ContentReader& reader)
{
	for (const auto& skill : skills)
		if (const ActiveSkills* members = FindMembers(skill.get()))
			for (const auto& member : *members)
			{
				if (!member)
					continue;
				// The search begins at the group itself and finds a member that stands behind it:
				// the list [group, member] is reported, [member, group] isn't. A member that isn't
				// in the list passes. Objects are compared here, not keys.
				if (std::find(&skill, skills.end(), member) != skills.end())
					reader.AddError(skill, Format("{0} must stand behind its member {1}.", skill->Key, member->Key));
				// A member has to be of the group's family, and the group's trigger has to be
				// among its own. One of the two isn't enough.
				if (member->SkillFamily != skill->SkillFamily || !IsAmong(skill->UseTrigger(), member->UseTrigger()))
					reader.AddError(skill,
						Format("{0} never starts {1}, which has another SkillFamily or UseButtonTrigger.", skill->Key, member->Key));
			}
}

// Each skill is compared with those before it, so of three skills with one key the second and the
// third are reported and the first is left alone. A null or keyless skill gets an error of its own
// and isn't compared; nulls among the earlier ones are passed over.
template<class Model>
void CheckKeys(const List<std::shared_ptr<const Model>>& skills, ContentReader& reader)
{
	for (auto skill = skills.begin(); skill != skills.end(); ++skill)
		if (!*skill || (*skill)->Key.empty())
			reader.AddError(*skill, "This needs a skill with a key.");
		else if (std::any_of(skills.begin(), skill, [&](const auto& other) { return other && other->Key == (*skill)->Key; }))
			reader.AddError(*skill, Format("Another skill before it has the key {0}, so the unit doesn't get this one.",
				(*skill)->Key));
}

// A skill that a hero may get, the place in the content that names it, and what he has to buy for it, if anything.
template<class Model>
struct Offer
{
	// A reference into the list that names the skill, not a copy, so that an error can point at
	// that place. The list must outlive the offer.
	const std::shared_ptr<const Model>& Skill;
	// Null for what the preset gives him by itself.
	const DecodedSkill* Sold;
};

template<class Model>
using Offers = std::vector<Offer<Model>>;

// The two member pointers choose between active and passive skills, so that both kinds share this
// walk. The preset's skills come first, then those of each level of each sold skill. Nulls are
// dropped here, which lets callers use offer.Skill without a test. hero.Preset must not be null;
// hero.Decoder may be.
template<class Model>
Offers<Model> FindOffers(const UnitSkillsDecoder& hero, List<std::shared_ptr<const Model>> SkillsList::*own,
	List<std::shared_ptr<const Model>> SkillsStorage::*bought)
{
	Offers<Model> all;
	auto add = [&](const auto& skills, const DecodedSkill* sold) {
		for (const auto& skill : skills)
			if (skill)
				all.push_back({skill, sold});
	};
	add(hero.Preset->Skills.*own, nullptr);
	if (hero.Decoder)
		for (const DecodedSkill& sold : hero.Decoder->DecodedSkills)
			for (const SkillsStorage& level : sold.SkillLevels)
				add(level.*bought, &sold);
	return all;
}

// A unit has one skill of each key, so a second one that he buys does nothing. Levels of one skill may share theirs.
template<class Model>
void CheckKeysOfSold(const Offers<Model>& all, ContentReader& reader)
{
	for (const Offer<Model>& offer : all)
		if (offer.Sold && std::ranges::any_of(all, [&](const Offer<Model>& other) {
				// A clash needs another source, another object and the same key. Levels 1 and 2 of
				// one sold skill have the same Sold and pass; so does one object that both the
				// preset and the Decoder name. If the preset and a sold skill bring different
				// objects with one key, the sold one is reported.
				return other.Sold != offer.Sold && other.Skill != offer.Skill && other.Skill->Key == offer.Skill->Key;
			}))
			reader.AddError(offer.Skill, Format("The hero has another skill with the key {0}, so this one does nothing. "
												"Give it a Key of its own.",
											 offer.Skill->Key));
}

// The member is a pointer to the field that is compared with the value.
template<class T>
bool Has(const List<T>& list, auto member, const auto& value)
{
	return std::ranges::find(list, value, member) != list.end();
}

void CheckDecoder(const SkillsDecoderConfiguration& decoder, const GameConfig* config, ContentReader& reader)
{
	auto knows = [](const auto& sets, SkillId id) {
		return std::ranges::any_of(Records(sets),
			[&](const auto& set) { return FindFirst(set.Skills, &SkillConfig::Id, id) != nullptr; });
	};
	for (const DecodedSkill& skill : decoder.DecodedSkills)
	{
		// Without a config nobody can tell what is sold, so the ids are left unchecked, while the
		// levels are still looked through.
		if (config && !knows(config->CharactersSkillSet, skill.Id) && !knows(config->GadgetsSkillSet, skill.Id))
			reader.AddError(skill.Id, Format("Nobody can buy the skill {0}.", skill.Id));
		for (const SkillsStorage& level : skill.SkillLevels)
		{
			// These calls compare keys within one level. Clashes between different sold skills are
			// left to CheckKeysOfSold().
			CheckKeys(level.ActiveSkills, reader);
			CheckKeys(level.PassiveSkills, reader);
			CheckGroups(level.ActiveSkills, reader);
		}
	}
}

// A skill that is listed without a level is known to come later.
void CheckNothingIsSoldForNothing(const UnitSkillsDecoder& hero, const GameConfig& config, ContentReader& reader)
{
	// A hero without a Decoder gets an error for each skill that his set sells. Only the id is
	// looked for, so an entry with empty SkillLevels is enough.
	for (const CharacterSkillSetConfig& set : Records(config.CharactersSkillSet))
		if (set.CharacterId.View() == hero.Preset->Id.View())
			for (const SkillConfig& sold : Records(set.Skills))
				if (!hero.Decoder || !Has(hero.Decoder->DecodedSkills, &DecodedSkill::Id, sold.Id))
					reader.AddError(hero, Format("{0} can buy {1}, which gives him nothing: his Decoder doesn't list it.",
						hero.Preset->Id, sold.Id));
}

// --- Buttons

using Keys = std::set<std::string_view>;

// Keeps views of the keys, not copies, so the models must live as long as the set.
void Add(const auto& skills, Keys& keys)
{
	for (const auto& skill : skills)
		if (skill)
			keys.insert(skill->Key);
}

// All skills that a button can start.
Keys FindStarted(const ActiveSkillsUsageSequence& usage, const Offers<ActiveSkillModel>& all)
{
	// Being started by another skill counts as well: groups, sequences and web launchers name what
	// they start. They count even if no button starts them; whether they can start is a question
	// that CheckStarts() asks for each of them.
	Keys started;
	for (const SkillUsageSequence& button : usage.SkillsExecutionOrderByFamily)
	{
		Add(button.Sequence, started);
		for (const RandomSkillsSequence& group : button.RandomSequence)
			Add(group.Sequence, started);
	}
	for (const auto* rules : {&usage.SkillRunsAsSequence, &usage.SkillInterruptors})
		for (const SkillSequenceRule& rule : *rules)
			Add(rule.NextAvailableSkills, started);
	// Looks one step deep into each offer. Members that are offers themselves get their own turn
	// in this loop, so chains of them are followed.
	for (const Offer<ActiveSkillModel>& offer : all)
	{
		if (const ActiveSkills* members = FindMembers(offer.Skill.get()))
			Add(*members, started);
		if (const auto* sequence = dynamic_cast<const SkillsSequenceModel*>(offer.Skill.get()))
			for (const SkillInSequence& step : sequence->Sequence)
				if (step.Skill)
					started.insert(step.Skill->Key);
		if (const auto* launcher = dynamic_cast<const WebSkillLauncherModel*>(offer.Skill.get()))
			Add(launcher->FollowUps(), started);
	}
	return started;
}

// Compares both ways. Each skill he may have must be started by something, unless it has no
// trigger and so waits for no button. Then each skill in a button's own Sequence must be one he
// may have; random groups and rules aren't compared in this direction. Keys decide, so two objects
// with one key count as the same skill. ActiveSkillsSequence and Preset must not be null.
void CheckStarts(const UnitSkillsDecoder& hero, const Offers<ActiveSkillModel>& all, ContentReader& reader)
{
	const Keys started = FindStarted(*hero.ActiveSkillsSequence, all);
	for (const auto& [skill, sold] : all)
		if (skill->UseTrigger() != ButtonState::None && !started.contains(skill->Key))
			reader.AddError(skill, Format("No button starts {0}: the ActiveSkillsSequence of {1} doesn't name it.",
				skill->Key, hero.Preset->Id));
	for (const SkillUsageSequence& button : hero.ActiveSkillsSequence->SkillsExecutionOrderByFamily)
		for (const auto& skill : button.Sequence)
			if (skill && std::ranges::none_of(all, [&](const auto& offer) { return offer.Skill->Key == skill->Key; }))
				reader.AddError(skill, Format("{0} never has {1}: neither his preset nor his Decoder names it.",
					hero.Preset->Id, skill->Key));
}

// A skill only hears the button of its own family.
void CheckButton(const SkillUsageSequence& button, ContentReader& reader)
{
	// A skill gets one error at most: if its family is wrong, its trigger isn't looked at.
	for (const auto& skill : button.Sequence)
		if (skill && skill->SkillFamily != button.SkillFamily)
			reader.AddError(skill, Format("The button {0} never starts {1}, whose SkillFamily is {2}.",
				button.SkillFamily, skill->Key, skill->SkillFamily));
		else if (skill && skill->UseTrigger() == ButtonState::None)
			reader.AddError(skill, Format("The button {0} never starts {1}, which has no UseButtonTrigger.",
				button.SkillFamily, skill->Key));
}

// Whether the search finds enough whenever the other one does. Whoever stands behind a hero counts, too: he turns around.
bool Covers(const SearchUnitConfig& search, const SearchUnitConfig& other)
{
	// An angle volume, if there is one, takes the place of the mesh volume. In both, x is the near
	// end of the range and y the far end.
	auto range = [](const SearchUnitConfig& config) {
		return config.AngleVolume() ? config.AngleVolume()->AvailableDistance : config.MeshScanVolumeConfig.AvailableDistance;
	};
	// A condition narrows a search. None at all asks for nothing; otherwise both must be written
	// alike, since two different conditions can't be ranked. They are compared as documents, so
	// separate objects with the same content count as equal.
	auto asksNoMore = [&](Owned<IUnitCondition> SearchUnitConfig::*condition) {
		return !(search.*condition) || WriteDocument(search.*condition) == WriteDocument(other.*condition);
	};
	// Every line must hold, so a doubtful case counts as not covered and makes no error. A search
	// for 1 to 5 targets at distances from 0 to 10 covers one for 1 to 3 targets from 2 to 8, but
	// not one that reaches to 12. A mesh volume isn't taken to cover an angle volume.
	return search.MinTargetsCount <= other.MinTargetsCount && search.MaxTargetsCount >= other.MaxTargetsCount
		&& range(search).x <= range(other).x && range(search).y >= range(other).y
		&& search.AllowUnitsInSearchArea == other.AllowUnitsInSearchArea
		&& (search.AngleVolume() || !other.AngleVolume())
		&& asksNoMore(&SearchUnitConfig::UnitConditions) && asksNoMore(&SearchUnitConfig::UnitSearchConditions)
		&& asksNoMore(&SearchUnitConfig::TargetConditions);
}

// A press starts the first skill that can start. A skill behind one that always can would never be used.
void CheckPlaces(const ActiveSkills& skills, ContentReader& reader)
{
	// The first skill must be ready whenever the second is. A ChargeCooldown above 0 can leave it
	// without charges, and energy that it alone needs may be lacking; in both cases the second has
	// its chance. Skills without a SearchConfig aren't judged. Families are compared because
	// nothing here keeps a list to one family.
	auto hides = [](const ActiveSkillModel& first, const ActiveSkillModel& second) {
		return first.SkillFamily == second.SkillFamily && IsAmong(second.UseTrigger(), first.UseTrigger())
			&& first.ChargeCooldown <= 0 && (second.HaveToSpendSkillEnergy || !first.HaveToSpendSkillEnergy)
			&& first.SearchConfig && second.SearchConfig && Covers(*first.SearchConfig, *second.SearchConfig);
	};
	// Each pair is looked at once, so a skill behind two that hide it gets two errors.
	for (auto skill = skills.begin(); skill != skills.end(); ++skill)
		for (auto before = skills.begin(); before != skill; ++before)
			if (*skill && *before && hides(**before, **skill))
				reader.AddError(*skill, Format("{0} is never used: {1} stands before it, begins by the same button and finds all "
											   "whom this one looks for.", (*skill)->Key, (*before)->Key));
}

// Icons and input are optional: what is null isn't checked. The button's SkillFamily serves for
// both, as the family of an icon's model and as the ActionId of a key.
void CheckIsSeenAndPressed(const SkillUsageSequence& button, const SkillsResources* icons, const PlayerInputSettings* input,
	ContentReader& reader)
{
	if (icons && !icons->GetResource(button.SkillFamily))
		reader.AddError(button, Format("The button {0} has no icon in the ActiveSkillsResources, so it isn't shown.",
			button.SkillFamily));
	if (input && !Has(input->KeyboardConfig.KeyboardControls, &KeyboardInputControl::ActionId, button.SkillFamily))
		reader.AddError(button, Format("No key presses the button {0}: the KeyboardControls don't name it.",
			button.SkillFamily));
}

// --- Finishers

void CheckFinishers(const ComboAttackSkillModel& combo, ContentReader& reader)
{
	for (const auto& finisher : combo.FinisherSkillModels)
		if (finisher && finisher->SkillFamily != ComboAttackSkillModel::FinisherFamily)
			reader.AddError(finisher, Format("{0} never finds {1}: the SkillFamily of finishers is {2}.", combo.Key,
				finisher->Key, ComboAttackSkillModel::FinisherFamily));
}

// --- Blows

// Each blow is an animation of its own, unless one animation has them all.
void CheckBlows(const ComboModel& combo, ContentReader& reader)
{
	for (const DamageObject& blow : combo.Attacks)
		if (!combo.UseSingleAnimation && blow.AttackTrigger.ParameterName.empty())
			reader.Refuse(blow, "This blow needs an AttackTrigger, the animation that deals it.");
}

// --- Searches

void CheckVolume(const SearchUnitConfig& search, ContentReader& reader)
{
	// With an angle volume the mesh values aren't looked at, whatever they hold.
	if (const AngleScanVolumeConfig* volume = search.AngleVolume())
	{
		if (volume->AvailableDistance.y <= 0)
			reader.Refuse(volume->AvailableDistance.y, "A search by angles needs a distance above 0.");
		return;
	}
	// Bound by position: the names must follow the order of the fields in MeshScanVolumeConfig,
	// and a field added there must be added here. Of these, the last four are tested.
	const auto& [forward, backward, left, right, distance, segments, close, far] = search.MeshScanVolumeConfig;
	if (distance.x >= distance.y)
		reader.Refuse(search, "The AvailableDistance of a search's volume must grow.");
	// With two segments an ellipse would be a line without area.
	if (segments < 3)
		reader.Refuse(search, "The ellipses of a search's volume need three segments.");
	if (close.x <= 0 || close.y <= 0 || far.x <= 0 || far.y <= 0)
		reader.Refuse(search, "The ellipses of a search's volume need radii above 0.");
}

// Searches stand in files of their own, or inside of the skill that makes them.
class SearchesCheck : private Visitor
{
public:
	explicit SearchesCheck(ContentReader& reader) : _reader(reader) {}

	void Run(const AssetLibrary& loaded)
	{
		// Takes the searches that are assets themselves and the skills, which may hold searches
		// inside. Skills are asked for through SeenAs(), since their models are of many types.
		for (const Asset& asset : loaded.Assets)
			if (asset.Kind == &RecordOf<SearchUnitConfig>::Info || asset.SeenAs(RecordOf<SkillModel>::Info))
				Walk(*asset.Kind, asset.Record.get(), *this);
	}

private:
	bool Visit(const Description& type, const void* value) override
	{
		const Description* const searches = DescriptionOf<SearchUnitConfig>();
		// A search may be reached from its own file and from several skills; _seen lets it be
		// checked once. The type is tested before the address is stored, because a record and its
		// first field can share an address.
		if (&type == searches && _seen.insert(value).second)
		{
			const auto& search = *static_cast<const SearchUnitConfig*>(value);
			// With MaxTargetsCount 0 and AllowUnitsInSearchArea true the volume is left unchecked.
			// With AllowUnitsInSearchArea false it matters even then, since it is the area that
			// must be empty.
			const bool isWritten = search.MaxTargetsCount > 0 || !search.AllowUnitsInSearchArea; // or it looks for nobody
			if (isWritten)
				CheckVolume(search, _reader);
		}
		// Tells the walk whether to go on into the value. References to assets are passed by
		// unless they lead to searches; other skills get their own turn in Run().
		return type.Shape != Shape::Asset || type.Element == searches;
	}

	ContentReader& _reader;
	std::unordered_set<const void*> _seen;
};

// --- All of it

void CheckHero(const UnitSkillsDecoder& hero, const Assets& all, ContentReader& reader)
{
	// Either may be missing; the checks that need it are then left out.
	const auto config = all.Find<GameConfig>("config");
	const auto input = all.Find<PlayerInputSettings>("PlayerInput");
	if (hero.Decoder)
		CheckDecoder(*hero.Decoder, config.get(), reader);
	if (hero.ActiveSkillsSequence)
	{
		for (const SkillUsageSequence& button : hero.ActiveSkillsSequence->SkillsExecutionOrderByFamily)
		{
			CheckButton(button, reader);
			CheckPlaces(button.Sequence, reader);
			CheckIsSeenAndPressed(button, hero.ActiveSkillsResources.get(), input.get(), reader);
		}
		// These lists have an order but no button of their own, so of the three checks above just
		// CheckPlaces() fits.
		for (const auto* rules : {&hero.ActiveSkillsSequence->SkillRunsAsSequence, &hero.ActiveSkillsSequence->SkillInterruptors})
			for (const SkillSequenceRule& rule : *rules)
				CheckPlaces(rule.NextAvailableSkills, reader);
	}
	// What follows asks which skills he has, and the preset is a part of the answer. The checks
	// above work without it.
	if (!hero.Preset)
		return;
	// Used twice, for the keys and for the buttons. The offers refer to lists of the preset and
	// the Decoder, which the hero keeps alive.
	const auto active = FindOffers(hero, &SkillsList::ActiveSkills, &SkillsStorage::ActiveSkills);
	CheckKeysOfSold(active, reader);
	CheckKeysOfSold(FindOffers(hero, &SkillsList::PassiveSkills, &SkillsStorage::PassiveSkills), reader);
	if (hero.ActiveSkillsSequence)
		CheckStarts(hero, active, reader);
	if (config)
		CheckNothingIsSoldForNothing(hero, *config, reader);
}

// The loaded library is what gets checked, while the other assets are asked for the config and the
// input settings that heroes are compared with.
void CheckSkillsOfUnits(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	SearchesCheck(reader).Run(loaded);
	for (const UnitPreset* unit : loaded.All<UnitPreset>())
	{
		CheckKeys(unit->Skills.ActiveSkills, reader);
		CheckKeys(unit->Skills.PassiveSkills, reader);
		CheckGroups(unit->Skills.ActiveSkills, reader);
	}
	for (const ComboAttackSkillModel* combo : loaded.All<ComboAttackSkillModel>())
	{
		CheckFinishers(*combo, reader);
		for (const ComboModel& blows : combo->ComboConfigs)
			CheckBlows(blows, reader);
	}
	for (const AttackSkillModel* attack : loaded.All<AttackSkillModel>())
		CheckBlows(attack->Combo, reader);
	for (const UnitsSkillsDictionary* heroes : loaded.All<UnitsSkillsDictionary>())
		for (const auto& hero : heroes->SkinDecoders)
		{
			// The Decoder isn't asked for, since a hero without one still has the skills of his
			// preset. After the error CheckHero() goes on with the parts that are there.
			if (!hero.Preset || !hero.ActiveSkillsSequence || !hero.ActiveSkillsResources)
				reader.AddError(hero, "Who has no Preset, ActiveSkillsSequence and ActiveSkillsResources has no buttons.");
			CheckHero(hero, all, reader);
		}
}

// Nothing else refers to CheckSkillsOfUnits(), and no other source file can name it. Constructing
// this constant is what hands the check over.
const ContentCheck skillsCheck(&CheckSkillsOfUnits);

} // namespace

} // namespace rooftop
