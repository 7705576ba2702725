/*
 * Drives SkillButtons with a hero whose skills do nothing and checks what the buttons in Popup
 * then say. A test makes models with New, teaches them to the hero, and hands him over with
 * SetPlayer. After that it moves the numbers in the models, which the skills read through a
 * reference, and lets SkillButtons notice them either by a launch signal or by running frames.
 * Values sent as commands are gathered as text in Told and drained with Take; lasting state is
 * read from the view model's properties.
 */
#include "app/windows/battle/SkillButtons.h"

#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IInputManager.h"
#include "game/skills/ISkillImprovement.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/skills/active/EmptySkill.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/game/PartialUnit.h"
#include "tests/game/skills/SkillFixture.h"
#include "ui/battle/input/InputPopupViewModel.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Skills that do nothing; the test sets how far they have recovered.
struct AnyModel : ActiveSkillModel
{
	// The skill reads this anew on every call, so a write in a test acts at once. It may hold a
	// part of a charge: 0.25 is a skill a quarter of the way back.
	mutable float Charges = 1;
	// Settles which type CreateSkill makes, so it has to be set before the skill is created; a
	// later change has no effect on a skill already there.
	bool IsImprovement = false;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;
};

struct AnySkill : EmptySkill
{
	AnySkill(IUnit& unit, const AnyModel& model) : EmptySkill(unit), Model(model) {}

	std::string_view Key() const override { return Model.Key; }
	std::string_view Family() const override { return Model.SkillFamily; }
	int MaxCharges() const override { return Model.MaxCharges; }
	float GetCurrentCharges() const override { return Model.Charges; }
	float ChargeCooldown() const override { return Model.ChargeCooldown; }
	bool TreatChargesAsCooldown() const override { return Model.TreatChargesAsCooldown; }
	ButtonState UseTrigger() const override { return Model.UseTrigger(); }
	bool HaveToSpendSkillEnergy() const override { return Model.HaveToSpendSkillEnergy; }
	// A skill that costs no energy has enough by definition. The owner's state is asked only for
	// those that do cost some.
	bool IsEnoughSkillEnergy() const override
	{
		return !Model.HaveToSpendSkillEnergy || Owner().State().HaveEnoughSkillEnergy();
	}

	// A reference, not a copy: that is what lets a test steer a skill already taught. The model
	// must outlive the skill.
	const AnyModel& Model;
};

// Behaves just like AnySkill. The extra base is the whole difference, so an improvement can be
// told apart only by its type.
struct AnyImprovement : AnySkill, ISkillImprovement
{
	using AnySkill::AnySkill;
};

std::shared_ptr<IActiveSkill> AnyModel::CreateSkill(IUnit& unit, Container&) const
{
	if (IsImprovement)
		return std::make_shared<AnyImprovement>(unit, *this);
	return std::make_shared<AnySkill>(unit, *this);
}

struct ShieldModel : PassiveSkillModel
{
	// Counts up towards the fixed cooldown of 4 that Shield returns, so 2 means half recovered.
	mutable float Passed = 0;
	mutable float Charges = 0;
	bool IsEnabled = true;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;
};

// Has both interfaces on one object, since the hero keeps it as an IPassiveSkill while the launch
// signal carries an IChargesPassiveSkill.
struct Shield : IPassiveSkill, IChargesPassiveSkill
{
	explicit Shield(const ShieldModel& model) : Model(model) {}

	std::string_view Key() const override { return "Shield"; }
	std::string_view Family() const override { return "Shield"; }
	float Lifetime() const override { return 0; }
	std::optional<float> TimeLeft() const override { return {}; }
	bool IsActive() const override { return true; }
	bool IsEnabled() const override { return Model.IsEnabled; }
	void SetEnabled(bool) override {}
	void Activate() override {}
	void Deactivate() override {}
	void Tick(float) override {}
	void HandleEvent(UnitEvent) override {}
	int MaxCharges() const override { return 2; }
	float GetCurrentCharges() const override { return Model.Charges; }
	float ChargeCooldown() const override { return 4; }
	float GetCurrentCooldown() const override { return Model.Passed; }
	bool TreatChargesAsCooldown() const override { return false; }
	bool HaveToSpendSkillEnergy() const override { return false; }
	bool IsEnoughSkillEnergy() const override { return true; }

	const ShieldModel& Model;
};

std::shared_ptr<IPassiveSkill> ShieldModel::CreateSkill(IUnit&, Container&) const
{
	return std::make_shared<Shield>(*this);
}

// Only the preset is real here. Every stat reads 0 and changes are dropped, while asking for the
// last hit or attack throws, so a test that comes to depend on them fails loudly.
struct OnlyPreset : IUnitStats
{
	const UnitPreset& Preset() const override { return Own; }
	float GetStaticStat(std::string_view) const override { return 0; }
	rooftop::LastHitData& LastHit() override { throw NotImplementedException("LastHit"); }
	rooftop::LastAttack& LastAttack() override { throw NotImplementedException("LastAttack"); }
	void InitStats(std::shared_ptr<const UnitPreset>, std::span<const Stat>, int) override {}
	float GetStat(std::string_view) const override { return 0; }
	void AddFirstModificator(std::shared_ptr<const UpdateStatsDecorator>) override {}
	void AddLastModificator(std::shared_ptr<const UpdateStatsDecorator>) override {}
	void RemoveModificator(const std::shared_ptr<const UpdateStatsDecorator>&) override {}
	const Event<std::span<const std::string_view>>& StatsChanged() const override { return Never; }

	UnitPreset Own;
	// StatsChanged returns a reference, so an event has to live somewhere, though nothing here
	// raises it.
	Event<std::span<const std::string_view>> Never;
};

// Writes presses and releases into one list as "+Attack" and "-Attack", so a test can check their
// order and that none comes twice.
struct NotedInput : IInputManager
{
	InputStates& States() override { throw NotImplementedException("States"); }
	const Property<Vector2>& Input() const override { throw NotImplementedException("Input"); }
	bool IsKeyboard() const override { return false; }
	void Press(std::string_view action) override { Noted.push_back("+" + std::string(action)); }
	void Release(std::string_view action) override { Noted.push_back("-" + std::string(action)); }
	void ReleaseButtons() override {}
	void SetActive(bool) override {}

	std::vector<std::string> Noted;
};

struct OneDictionary : IConfigProviderService
{
	const void* Find(const Description& type) const override
	{
		// Compares the addresses of descriptions, so just this one type is found; any other config
		// comes back as null.
		return &type == DescriptionOf<UnitsSkillsDictionary>() ? &Dictionary : nullptr;
	}

	UnitsSkillsDictionary Dictionary;
};

struct SkillButtonsTest : SkillFixture
{
	// Shared with the decoder in Configs, so pictures that New adds after the constructor has run
	// are seen there too.
	std::shared_ptr<SkillsResources> Pictures = std::make_shared<SkillsResources>();
	OneDictionary Configs;
	OnlyPreset Stats;
	NotedInput Input;
	InputPopupViewModel Popup;
	// Declared last because it is built from the three before it: members are made in this order
	// and destroyed in reverse, so the buttons go before what they refer to.
	SkillButtons Buttons{Popup, Input, Configs};

	SkillButtonsTest()
	{
		Configs.Dictionary.DefaultDecoder.ActiveSkillsResources = Pictures;
		// The hero gets a bare pointer to a member of this fixture, so a test can still change
		// Stats.Own up to the moment it calls SetPlayer.
		static_cast<PartialUnit&>(Hero()).StatsPart = &Stats;
		Hero().Events().DeclareOptional<PassiveSkillLaunchResponseSignal>();
	}

	// Makes a model and gives it a picture, but doesn't teach it; the test does that with Teach or
	// Add. Without a key of its own the skill is named after its family.
	std::shared_ptr<AnyModel> New(std::string family, float cooldown = 0, std::string key = {})
	{
		auto model = std::make_shared<AnyModel>();
		// The key is set before the family is moved from on the next line; the other way round, it
		// would be copied from a string that has already been emptied.
		model->Key = key.empty() ? family : std::move(key);
		model->SkillFamily = std::move(family);
		model->ChargeCooldown = cooldown;
		model->UseButtonTrigger.Add(ButtonState::Press);
		Pictures->ResourcesList.Add({model, SpriteAssetId("Picture")});
		return model;
	}

	// In these tests the places follow the order in which the families first got a picture.
	SkillInputViewModel& Button(int place) { return *Popup.Skills[place]; }

	// Only tells that the skill was launched and spends nothing, so a test sets Charges first. The
	// skill is looked up by key and must still be among the hero's skills.
	void Launch(const AnyModel& model, SkillLaunchStatus status = SkillLaunchStatus::Success)
	{
		Hero().Events().Tell(ActiveSkillLaunchedSignal{*Skills().Get(model.Key), status});
	}

	// What the button is told, frame by frame.
	template<class... Args>
	Subscription Note(NotifyCommand<Args...>& command)
	{
		// Joins the arguments with spaces: a command with 0.5 and 2 becomes "0.5 2". Several
		// commands may be noted at once, and all write to the same list.
		return command.Subscribe([this](const Args&... args) {
			std::string told;
			((told += Format(told.empty() ? "{0}" : " {0}", args)), ...);
			Told.push_back(told);
		});
	}
};

} // namespace

TEST_F(SkillButtonsTest, ThereIsOneForEachFamilyThatHasAPicture)
{
	// Names Glide as a family that keeps its button even while the hero lacks the skill; the
	// button is then merely hidden.
	Stats.Own.SkillsEnabledStateConfig.EnableSkillFamily = "Glide";
	const auto combo = New("Attack"), strike = New("Attack", 3, "Strike"), lost = New("Lost"), glide = New("Glide");
	// Built by hand because New would give it a picture, and this is the skill that must go
	// without a button for want of one.
	const auto hang = std::make_shared<AnyModel>();
	hang->Key = hang->SkillFamily = "Hang";
	for (const auto& model : {combo, strike, lost, glide, hang})
		Teach(model);
	Skills().Remove(*lost);
	Skills().Remove(*glide);
	Buttons.SetPlayer(Hero());
	// Five skills leave two buttons: combo and strike share Attack, Glide stays though it was
	// removed, Lost is gone with its skill, and Hang has no picture.
	ASSERT_EQ(Popup.Skills.Count(), 2);
	EXPECT_EQ(Button(0).Icon.Value(), SpriteAssetId("Picture"));
	EXPECT_TRUE(Button(0).IsVisible.Value());
	EXPECT_FALSE(Button(1).IsVisible.Value());
	Skills().Add(glide);
	EXPECT_TRUE(Button(1).IsVisible.Value()) << "he has leapt off a roof";
	Skills().Remove(*strike);
	EXPECT_TRUE(Button(0).IsVisible.Value()) << "he can still do the combo";

	Button(0).Press.Execute("Attack");
	// Taken before the clearing, so the handler below needn't look for the button in a list that
	// is being emptied.
	const auto held = Popup.Skills[0];
	// Lets go of the button in the midst of ClearPlayer, as a view might when its button vanishes.
	// The release must still reach the input, and just once.
	Subscription view = Popup.Clear.Subscribe([&] { held->Release.Execute("Attack"); });
	Buttons.ClearPlayer();
	EXPECT_THAT(Input.Noted, ElementsAre("+Attack", "-Attack")) << "or the next hero would strike on";
	EXPECT_TRUE(Popup.Skills.IsEmpty());
}

TEST_F(SkillButtonsTest, ShowHowASkillRecovers)
{
	const auto dash = New("Dash", 2), roll = New("Evade", 8), jump = New("Jump"), leap = New("Evade", 0, "Leap");
	// Shares the Evade button with roll but is paid for with energy, which the hero is never given
	// in this test.
	leap->HaveToSpendSkillEnergy = true;
	dash->TreatChargesAsCooldown = false;
	dash->MaxCharges = 2;
	dash->Charges = 2;
	for (const auto& model : {dash, roll, jump, leap})
		Teach(model);
	Buttons.SetPlayer(Hero());
	EXPECT_EQ(Button(0).CooldownType.Value(), SkillCooldownType::Charges);
	EXPECT_EQ(Button(1).CooldownType.Value(), SkillCooldownType::Cooldown);
	EXPECT_TRUE(Button(0).IsActive.Value());
	EXPECT_FALSE(Button(0).IsActiveCooldown.Value());

	Subscription charges = Note(Button(0).SetCharges);
	dash->Charges = 0.5f;
	Launch(*dash);
	// A second launch during recovery must not start a second watch, or each value below would be
	// noted twice.
	Launch(*dash);
	EXPECT_FALSE(Button(0).IsActive.Value());
	// Drops what the launches told, so that only the values from the frames remain.
	Take();
	dash->Charges = 1;
	RunFrames(1);
	EXPECT_TRUE(Button(0).IsActive.Value());
	dash->Charges = 2;
	RunFrames(5);
	// The first number is the share of the two charges: 1 / 2 gives 0.5 and 2 / 2 gives 1. Once
	// full, the remaining frames add nothing. The button itself was already on at one whole
	// charge.
	EXPECT_THAT(Take(), ElementsAre("0.5 2", "1 2"));
	EXPECT_FALSE(Button(0).IsActiveCooldown.Value());

	Subscription cooldown = Note(Button(1).SetCooldown);
	roll->Charges = 0.25f;
	Launch(*roll);
	EXPECT_FALSE(Button(1).IsActive.Value());
	roll->Charges = 1;
	RunFrames(5);
	// The launch tells the 0.25 at once, without a frame; the frames then tell the full value a
	// single time.
	EXPECT_THAT(Take(), ElementsAre("0.25 8", "1 8"));
	EXPECT_TRUE(Button(1).IsActive.Value());

	roll->Charges = 0;
	Launch(*roll);
	Launch(*leap);
	EXPECT_FALSE(Button(1).IsActive.Value()) << "it can't be paid again, and the roll isn't back yet";
	// The launch of leap must not have ended the watch over roll, or the button would stay off
	// now.
	roll->Charges = 1;
	RunFrames(2);
	EXPECT_TRUE(Button(1).IsActive.Value());

	// Jump has its charge throughout, so here the button follows the status alone: a failed launch
	// turns it off and the next successful one turns it on.
	Launch(*jump, SkillLaunchStatus::Error);
	EXPECT_FALSE(Button(2).IsActive.Value());
	Launch(*jump);
	EXPECT_TRUE(Button(2).IsActive.Value());

	// Leaves a recovery unfinished on purpose, so that there is still something to watch when the
	// player is cleared.
	roll->Charges = 0;
	Launch(*roll);
	Buttons.ClearPlayer();
	Take();
	RunFrames(2);
	EXPECT_THAT(Take(), IsEmpty()) << "the next hero has buttons of his own";
}

TEST_F(SkillButtonsTest, ShowPassiveSkillsEnergyAndWhatImprovesThem)
{
	const auto storm = New("Ultimate"), zip = New("Zip", 1), better = New("Zip", 3, "AirZip");
	const auto thunder = New("Ultimate", 0, "Thunder");
	storm->HaveToSpendSkillEnergy = true;
	// Thunder is charged and costs no energy, so if it counted for the button, the button would
	// already be active below with no energy at all.
	thunder->UseButtonTrigger.Clear(); // it only follows the storm
	better->IsImprovement = true;
	better->Charges = 0;
	Pictures->ImprovementList.Add({better, SpriteAssetId("Wings")});
	const auto shield = std::make_shared<ShieldModel>();
	// The passive skill finds its picture through the family name "Shield". This model itself is
	// never taught.
	const auto shieldPicture = New("Shield");
	for (const auto& model : {storm, thunder, zip, better})
		Teach(model);
	Passives().Add(shield);
	Buttons.SetPlayer(Hero());
	ASSERT_EQ(Popup.Skills.Count(), 3);

	EXPECT_EQ(Button(0).CooldownType.Value(), SkillCooldownType::Ultimate);
	EXPECT_FALSE(Button(0).IsActive.Value());
	Subscription energy = Note(Button(0).SetFillProgress);
	Hero().State().SetSkillEnergy(33);
	EXPECT_THAT(Take(), ElementsAre("1"));
	EXPECT_TRUE(Button(0).IsActive.Value());

	// The reference is used to the end of the zip checks, so the button has to update this one
	// model and not put a new one in its place.
	const SkillImprovementViewModel& mark = *Button(1).ImprovementModel.Value();
	EXPECT_EQ(mark.Icon, SpriteAssetId("Wings"));
	EXPECT_FALSE(mark.IsActive.Value());
	// No launch was told for it, so its recovery must be watched from SetPlayer on.
	better->Charges = 1;
	RunFrames(2);
	EXPECT_TRUE(mark.IsActive.Value());
	better->Charges = 0;
	Launch(*better);
	EXPECT_FALSE(mark.IsActive.Value());
	EXPECT_TRUE(Button(1).IsActive.Value()) << "the plain one is ready";

	EXPECT_EQ(Button(2).CooldownType.Value(), SkillCooldownType::PassiveCooldown);
	EXPECT_FALSE(Button(2).IsActive.Value());
	Subscription passive = Note(Button(2).SetCooldown), count = Note(Button(2).SetStartData);
	shield->Passed = 2;
	RunFrames(1);
	shield->Passed = 4;
	shield->Charges = 2;
	RunFrames(2);
	// The share is Passed over the cooldown: 2 / 4 is 0.5 and 4 / 4 is 1.
	EXPECT_THAT(Take(), ElementsAre("0.5 4", "1 4", "2 4"));
	EXPECT_TRUE(Button(2).IsActive.Value());

	shield->Passed = 0;
	shield->Charges = 1;
	// A cast across from one interface to the other; on a reference it throws if the skill lacks
	// charges. No frame runs afterwards, so the button must answer the signal itself.
	Hero().Events().Tell(PassiveSkillLaunchResponseSignal{
		dynamic_cast<IChargesPassiveSkill&>(*Passives().Skills().back()), SkillLaunchStatus::Update});
	// One charge of two is left and the button is off, unlike dash above, which was on from its
	// first whole charge.
	EXPECT_FALSE(Button(2).IsActive.Value());
	EXPECT_TRUE(Button(2).IsActiveCooldown.Value());
}

TEST_F(SkillButtonsTest, AGadgetThatWasTakenOffHasNone)
{
	// The picture is there, so only IsEnabled can be the reason why no button appears.
	New("Shield");
	const auto shield = std::make_shared<ShieldModel>();
	shield->IsEnabled = false;
	Passives().Add(shield);
	Buttons.SetPlayer(Hero());
	EXPECT_EQ(Popup.Skills.Count(), 0);
}
