/*
 * Works out for which obtained heroes a skill, a gadget skill or a skin can be had now, and writes
 * that into the badges, per hero and as totals. Initialize ties changes of cash, toxin and a set
 * of signals to Request. Request starts Recalculate anew, which waits a little and then lets
 * CountAll do the work. CountAll asks the services afresh instead of correcting the old amounts,
 * so it doesn't matter which change set it off or how many came before.
 */
#include "app/windows/heroes/AvailableCharacterUpgradesCalculator.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/Toxin.h"
#include "metagame/rules/gadgets/Gadget.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/gadgets/IGadgetService.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/rules/skills/IGadgetSkillService.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/ICharacterSkinService.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"

#include <algorithm>

namespace rooftop {

namespace {

// Counted in updates from the latest change, because a new request starts the wait over.
constexpr int NumberOfFramesDuringWhichResourceCanBeChanged = 10;

// Serves heroes and gadgets alike, as both skill services share this base. Looks only at unlocked
// skills and stops at the first that can be obtained.
template<class OwnerId>
bool CanBuySkillOf(const ISkillServiceBase<OwnerId>& service, const OwnerId& owner)
{
	return std::ranges::any_of(service.GetUnlockedSkills(owner),
		[&](const std::shared_ptr<Skill>& skill) { return service.CanObtain(skill->Id(), false); });
}

} // namespace

void AvailableCharacterUpgradesCalculator::Initialize()
{
	// Lets go of the subscriptions of an earlier call, so that a second Initialize doesn't make
	// one change ask twice.
	_changes.clear();
	auto follow = [this](const auto& source) { _changes.push_back(source.Subscribe([this] { Request(); })); };
	follow(_inventory.GetCash().Amount);
	follow(_inventory.GetToxin().Amount);

	// Takes the signals as a pack and subscribes to them one by one. Their contents are ignored,
	// since the recount looks at everything anyway.
	auto hear = [this]<class... Signals>() {
		(_changes.push_back(_signals.Subscribe<Signals>([this] { Request(); })), ...);
	};
	hear.operator()<CharacterObtainedSignal, CharacterUnobtainedSignal, CharacterSkillObtainedSignal, GadgetObtainedSignal,
		GadgetSkillObtainedSignal, CharacterSkinUnlockedSignal, CharacterSkinObtainedSignal>();
}

// Many changes in a row are looked at once, after the last one.
void AvailableCharacterUpgradesCalculator::Request()
{
	// The pending run must go first, or two would wait side by side. With changes at update 0 and
	// update 6, the first wait is dropped and the count comes at about update 16.
	_flows.Stop();
	_flows.Start(Recalculate());
}

Flow<> AvailableCharacterUpgradesCalculator::Recalculate()
{
	// The first run doesn't wait, so the badges are filled without delay. The flag is cleared in
	// the same step as it is read, so later runs wait.
	if (!std::exchange(_isFirstRun, false))
		co_await Updates(NumberOfFramesDuringWhichResourceCanBeChanged);
	CountAll();
}

void AvailableCharacterUpgradesCalculator::CountAll()
{
	// These count heroes, not things to buy: a hero with three skills to buy adds 1 to skills.
	int skills = 0, gadgets = 0, skins = 0;
	auto count = [this](const std::string& key, bool hasSomething, int& total) {
		// The bool becomes 0 or 1, so a hero's own badge tells whether there is something, not how
		// much.
		_badges.SetAmount(key, hasSomething);
		total += hasSomething;
	};
	for (const std::shared_ptr<Character>& hero : _heroes.GetObtained())
	{
		const CharacterId id = hero->Id();
		count(VisualNotificationsList::SkillsOf(id), HasSkillToBuy(id), skills);
		count(VisualNotificationsList::GadgetsOf(id), HasGadgetToUpgrade(id), gadgets);
		count(VisualNotificationsList::SkinsOf(id), HasSkinToGet(id), skins);
	}
	// If one hero has a skill and a skin waiting and another only a skill, the totals are 2
	// skills, 0 gadgets and 1 skin.
	_badges.SetAmount(VisualNotificationsList::AvailableCharacterSkillsUpgrades, skills);
	_badges.SetAmount(VisualNotificationsList::AvailableGadgetsUpgrades, gadgets);
	_badges.SetAmount(VisualNotificationsList::AvailableCharacterSkins, skins);
}

bool AvailableCharacterUpgradesCalculator::HasSkillToBuy(const CharacterId& hero) const
{
	return CanBuySkillOf(_skills, hero);
}

bool AvailableCharacterUpgradesCalculator::HasGadgetToUpgrade(const CharacterId& hero) const
{
	// A gadget counts when one of its own skills can be obtained, so this asks the gadget skill
	// service with the gadget's id, not the hero's.
	return std::ranges::any_of(_gadgets.GetGadgets(hero),
		[this](const Gadget& gadget) { return CanBuySkillOf(_gadgetSkills, gadget.Id()); });
}

bool AvailableCharacterUpgradesCalculator::HasSkinToGet(const CharacterId& hero) const
{
	return std::ranges::any_of(_skinSet.Get().GetNotObtainedSkins(hero),
		[this](const CharacterSkin* skin) { return _skins.CanObtainSkin(skin->Id); });
}

} // namespace rooftop
