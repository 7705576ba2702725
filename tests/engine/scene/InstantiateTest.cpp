/*
 * Tests how Scenes::Instantiate copies a tree of objects: where references lead afterwards, when
 * services arrive, where the copy stands and how long it keeps what it was given. The fixture
 * builds a robot with a Walker and a child hip with a Leg, and each test copies that tree. A
 * Walker reports its name to an ISound when it is created, which shows whether Construct ran
 * before the first hook.
 */
#include "base/Context.h"
#include "base/container/Container.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct ISound
{
	virtual ~ISound() = default;
	virtual void Play(const std::string& name) = 0;
};

struct Sound : ISound
{
	std::vector<std::string> Played;
	void Play(const std::string& name) override { Played.push_back(name); }
};

struct ILimb
{
	virtual ~ILimb() = default;
	virtual float Length() const = 0;
};

// ILimb comes before Component, so the two parts of a Leg lie at different addresses. A Ref<ILimb>
// in a copy has to lead to the ILimb part of the new Leg.
class Leg : public ILimb, public Component
{
public:
	float Size = 1;
	float Length() const override { return Size; }
	DESCRIBED(Leg)
};

// Records inside a component that refer to things of the template.
struct Step : Polymorphic
{
	Ref<SceneObject> Target;
	Ref<ILimb> With;
};

struct Jump : Step
{
	int Height = 0;
};

class Walker : public Component
{
public:
	void Construct(ISound& sound) { _sound = &sound; }
	void WhenCreated() override
	{
		if (_sound)
			_sound->Play(Object().Name());
	}

	Ref<Leg> Front;
	Ref<SceneObject> Outside;
	// Holds records by their base, so a copy has to make a Jump where the template has a Jump and
	// not just a Step.
	List<Owned<Step>> Steps;
	std::string Song;
	DESCRIBED(Walker)

private:
	// Stays null when the Walker is made without a container, and WhenCreated is silent then.
	ISound* _sound = nullptr;
};

struct InstantiateTest : testing::Test
{
	Context Fresh;
	Scenes& World = Scenes::Current();
	// Members are set up from top to bottom: hip needs its parent and the components need their
	// objects.
	SceneObject& Original = World.Create("robot");
	SceneObject& Hip = World.Create("hip", &Original);
	Walker& Walking = Original.Add<Walker>();
	Leg& Front = Hip.Add<Leg>();
};

} // namespace

// Walker's _sound isn't listed, as it comes through Construct.
DESCRIBE_INTERFACE(ILimb)
DESCRIBE_DERIVED(Leg, Component, Size)
DESCRIBE(Step, Target, With)
DESCRIBE_DERIVED(Jump, Step, Height)
DESCRIBE_DERIVED(Walker, Component, Front, Outside, Steps, Song)

TEST_F(InstantiateTest, LeadsReferencesInsideToTheCopy)
{
	// Lies outside the robot's tree, so the copy must go on pointing to this very object.
	SceneObject& street = World.Create("street");
	Front.Size = 2;
	Walking.Front = Front;
	Walking.Outside = street;
	Walking.Song = "a song that is too long to stand in place";
	Owned<Jump> jump = Make<Jump>();
	jump->Target = Hip;
	jump->With = Front;
	jump->Height = 3;
	Walking.Steps.Add(std::move(jump));

	Walker& copy = World.Instantiate(Walking);
	Leg& front = *copy.Object().FindChild("hip")->Find<Leg>();
	EXPECT_NE(&front, &Front);
	EXPECT_EQ(copy.Front.Get(), &front);
	EXPECT_EQ(copy.Front->Size, 2);
	EXPECT_EQ(copy.Outside.Get(), &street);
	EXPECT_EQ(copy.Song, Walking.Song);

	// Polymorphic records are copied too, so that each copy may change its own.
	auto& copied = dynamic_cast<Jump&>(*copy.Steps[0]);
	// Changing the copy's record must leave the template's Height at 3.
	copied.Height = 4;
	EXPECT_EQ(static_cast<Jump&>(*Walking.Steps[0]).Height, 3);
	EXPECT_EQ(copied.Target.Get(), &front.Object());
	EXPECT_EQ(copied.With->Length(), 2);
	EXPECT_EQ(copied.With.Get(), &front);
}

TEST_F(InstantiateTest, HandsOutServicesBeforeTheFirstHook)
{
	Container services;
	services.Bind<Sound>().As<ISound>().Single();
	// Single makes this the same Sound that the Walkers get. The cast relies on the binding above.
	Sound& sound = static_cast<Sound&>(services.Resolve<ISound>());

	// Starting inactive holds back WhenCreated, so nothing is played until SetActive.
	SceneObject& copy = World.Instantiate(Original, {.Services = &services, .IsActive = false});
	EXPECT_THAT(sound.Played, ElementsAre());
	copy.SetActive(true);
	EXPECT_THAT(sound.Played, ElementsAre("robot(Clone)"));

	World.Instantiate(Original);
	EXPECT_EQ(sound.Played.size(), 1u) << "without a container nobody gets anything";
	World.Create("late").Add<Walker>(&services);
	EXPECT_EQ(sound.Played.back(), "late");

	// Walker::Construct asks for an ISound that this container can't supply.
	Container empty;
	EXPECT_THROW(World.Instantiate(Original, {.Services = &empty}), Exception);
}

TEST_F(InstantiateTest, PutsTheCopyInItsPlace)
{
	Original.SetPosition({1, 2, 3});
	SceneObject& holder = World.Create("holder");
	holder.SetPosition({10, 0, 0});

	EXPECT_EQ(World.Instantiate(Original).Position(), Vector3(1, 2, 3));
	// Without a Position the template's local place is kept below the parent: 10 + 1 = 11.
	EXPECT_EQ(World.Instantiate(Original, {.Parent = &holder}).Position(), Vector3(11, 2, 3));
	SceneObject& placed = World.Instantiate(Original,
		{.Parent = &holder, .Position = Vector3(5, 0, 0), .Rotation = Quaternion::FromEuler({0, 90, 0})});
	// Position and Rotation count in the world: the result is 5, not 10 + 5. A turn of 90 degrees
	// about Y leads forward to the right.
	EXPECT_EQ(placed.Position(), Vector3(5, 0, 0));
	EXPECT_EQ(placed.Forward(), Vector3::Right);
	EXPECT_EQ(placed.Parent(), &holder);
}

TEST_F(InstantiateTest, KeepsTheServicesOfACopyUntilItIsFreed)
{
	struct Told
	{
		// Refers to a list of the test, which must outlive the copy.
		std::vector<std::string>& List;
		std::string Name;
		~Told() { List.push_back(Name); }
	};
	std::vector<std::string> freed;
	SceneObject& copy = World.Instantiate(Original);
	copy.Keep(std::make_unique<Told>(freed, "container"));
	// Destroy only marks the copy. What it keeps is freed when the frame ends, even a frame of 0
	// seconds.
	copy.Destroy();
	EXPECT_THAT(freed, ElementsAre());
	FrameLoop::Current().RunFrame(0);
	EXPECT_THAT(freed, ElementsAre("container"));
}
