/*
 * Declares the badge calculator, which reads from const services and writes only to the badge
 * service. It holds them by reference, so they must outlive it. Between runs it remembers just
 * whether it has run before, what it listens to and the recount that is waiting; the amounts
 * themselves live in the badge service.
 */
#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "game/signals/ISignalObservable.h"
#include "metagame/rules/game/IKeepRecords.h"

#include <vector>

namespace rooftop {

class ICharacterProvider;
class ICharacterSkillService;
class ICharacterSkinService;
class ICharacterSkinSetProvider;
class IGadgetService;
class IGadgetSkillService;
class IInventoryService;
class IVisualNotificationsService;
struct CharacterId;

// Keeps the badges right that tell which of the player's heroes have something to buy now.
class AvailableCharacterUpgradesCalculator final : public IKeepRecords
{
public:
	// Only stores the references; nothing is listened to or counted before Initialize.
	AvailableCharacterUpgradesCalculator(const IInventoryService& inventory, const ICharacterProvider& heroes,
		const ICharacterSkillService& skills, const IGadgetService& gadgets, const IGadgetSkillService& gadgetSkills,
		const ICharacterSkinService& skins, const ICharacterSkinSetProvider& skinSet, IVisualNotificationsService& badges,
		ISignalObservable& signals)
		: _inventory(inventory), _heroes(heroes), _skills(skills), _gadgets(gadgets), _gadgetSkills(gadgetSkills),
		  _skins(skins), _skinSet(skinSet), _badges(badges), _signals(signals) {}

	void Initialize() override;

private:
	// Cheap to call often, since it merely restarts the wait.
	void Request();
	Flow<> Recalculate();
	void CountAll();

	bool HasSkillToBuy(const CharacterId& hero) const;
	bool HasGadgetToUpgrade(const CharacterId& hero) const;
	bool HasSkinToGet(const CharacterId& hero) const;

	const IInventoryService& _inventory;
	const ICharacterProvider& _heroes;
	const ICharacterSkillService& _skills;
	const IGadgetService& _gadgets;
	const IGadgetSkillService& _gadgetSkills;
	const ICharacterSkinService& _skins;
	const ICharacterSkinSetProvider& _skinSet;
	IVisualNotificationsService& _badges;
	ISignalObservable& _signals;
	// Turned off by the first Recalculate and not set again, not even by another Initialize.
	bool _isFirstRun = true;
	// Their callbacks hold this, so they must not outlast the calculator.
	std::vector<Subscription> _changes;
	// Holds at most one waiting recount. Declared last, it is destroyed first, while the members
	// that the recount uses are still there.
	Flows _flows;
};

} // namespace rooftop
