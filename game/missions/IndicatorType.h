/*
 * Numbers the kinds of markers and gives the same names to ENUM. IndicatorConfig is looked up by
 * these values, and JournalIconOf builds a sprite's id from them, so a new kind also needs its own
 * entry and perhaps a picture.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How places, enemies and things of interest are marked in the world and on the screen.
enum class IndicatorType
{
	Fight = 0,
	BossFight = 1,
	EnemyAlert = 2,
	Delivery = 3,
	ChaseCar = 4,
	ChestLootBox = 5,
	ReachPoint = 6,
	Encounter = 7,
	SideMission = 8,
	SideMissionFight = 9,
	SideMissionCarChase = 10,
	SideMissionProtection = 11,
	SideMissionGenerator = 12,
	SideMissionBankir = 13,
	SideMissionSaveTheCat = 14,
	SideMissionDelivery = 15,
	// Not zero: a value that is merely zeroed means Fight, so "no marker" has to be set
	// explicitly.
	None = 16,
	Graffiti = 17,
	Suitcase = 18,
	DazuCamp = 19,
	Portal = 20,
	HeroBox = 21,
	RuvedBase = 22,
	AcceptedPortal = 23,
	RuvedBaseCampaign = 24,
	SnowBaseCampaign = 25,
	SnowBase = 26,
	InteractableObject = 27,
	ValentineDay = 28,
	SkomorohBase = 29,
	PortalCampaign = 35,
};
// Names each enumerator again, so a kind added above must be added here too.
ENUM(IndicatorType, Fight, BossFight, EnemyAlert, Delivery, ChaseCar, ChestLootBox, ReachPoint, Encounter,
	SideMission, SideMissionFight, SideMissionCarChase, SideMissionProtection, SideMissionGenerator,
	SideMissionBankir, SideMissionSaveTheCat, SideMissionDelivery, None, Graffiti, Suitcase, DazuCamp, Portal,
	HeroBox, RuvedBase, AcceptedPortal, RuvedBaseCampaign, SnowBaseCampaign, SnowBase, InteractableObject,
	ValentineDay, SkomorohBase, PortalCampaign)

} // namespace rooftop
