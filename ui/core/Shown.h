#pragma once

#include "base/Ref.h"
#include "base/events/Collection.h"
#include "base/events/Property.h"
#include "base/records/List.h"
#include "engine/scene/SceneObject.h"
#include "ui/core/NotifyCommand.h"

#include <concepts>
#include <span>
#include <vector>

// A view model lists what its view shows, in the order of binding; what its base lists comes behind:
//
//     struct HeroButtonViewModel : ComponentViewModelBase
//     {
//         Property<float> Health;
//         Collection<std::shared_ptr<SkillViewModel>> Skills;
//         NotifyCommand<int> Move;
//
//         SHOWN_WITH(ComponentViewModelBase, (Health, Bar), (Skills, Skill), Move)
//     };
//
// The target of a member bears its name, or the one that stands behind it. The view must have
// - for a property a function `SetBar`, or else a part `Bar`, which is filled with every value;
// - for a collection a part `ViewList<SkillView> Skill`, which always holds a view for each item, or else functions
//   `AddSkill` and `RemoveSkill`, which hear nothing of items that are there before;
// - for a command the function `Move`, which takes all arguments.

namespace rooftop {

class Component;
class SceneObject;

// What connects a view with its view model.
using Bindings = std::vector<Subscription>;

// A member of a view model, and how its view is told of it.
struct ShownMember
{
	void* Member;
	void (*Bind)(void* member, const Listener& view, Bindings& bindings);
	void (*Tell)(void* view, Arguments arguments);
};

void BindAll(std::span<const ShownMember> members, void* view, Bindings& bindings);

template<class Member>
void BindMember(void* member, const Listener& view, Bindings& bindings)
{
	bindings.push_back(static_cast<Member*>(member)->Subscribe(view));
}

enum class ItemChange
{
	Any, // look at all of them
	Added,
	Removed,
};

// Tells the view what has happened in a collection, to which item, and passes the collection itself.
template<class Items, class T>
void BindItems(void* collection, const Listener& view, Bindings& bindings)
{
	auto& items = *static_cast<Items*>(collection);
	auto tell = [view, &items](ItemChange change, const T* item) {
		view.Call(view.Target, std::array<const void*, 3>{&change, item, &items}.data());
	};
	bindings.push_back(items.Added.Subscribe([tell](int, const T& item) { tell(ItemChange::Added, &item); }));
	bindings.push_back(items.Removed.Subscribe([tell](int, const T& item) { tell(ItemChange::Removed, &item); }));
	bindings.push_back(items.Reset.Subscribe([tell] { tell(ItemChange::Any, nullptr); }));
	tell(ItemChange::Any, nullptr);
}

// What a view is told of a member. It names the view, so that only what this kind of member needs is compiled.
template<class Member, class View>
struct Told;

template<class T, class View>
struct Told<Property<T>, View>
{
	static constexpr auto Bind = BindMember<Property<T>>;
	static constexpr bool IsCommand = false;
	static constexpr bool IsItem = false;

	const T& Value() const { return *static_cast<const T*>(What[0]); }

	Arguments What;
};

template<class T, class View>
struct Told<Collection<T>, View>
{
	static constexpr auto Bind = BindItems<Collection<T>, T>;
	static constexpr bool IsCommand = false;
	static constexpr bool IsItem = true;

	ItemChange Change() const { return *static_cast<const ItemChange*>(What[0]); }
	const T& Item() const { return *static_cast<const T*>(What[1]); }
	const Collection<T>& Items() const { return *static_cast<const Collection<T>*>(What[2]); }

	Arguments What;
};

template<class... Args, class View>
struct Told<NotifyCommand<Args...>, View>
{
	static constexpr auto Bind = BindMember<NotifyCommand<Args...>>;
	static constexpr bool IsCommand = true;

	template<class Execute>
	void Call(const Execute& execute) const
	{
		Signature<std::index_sequence_for<Args...>, Args...>::Call(execute, What);
	}

	Arguments What;
};

// Fills a part that is a plain value. For parts of the canvas there are functions beside their classes.
template<class T>
void Fill(T& part, const std::type_identity_t<T>& value) { part = value; }

// Shows or hides a part of a view.
void SetShown(const Ref<SceneObject>& part, bool isShown);
void SetShown(const List<Ref<SceneObject>>& parts, bool areShown);
template<std::derived_from<Component> T>
void SetShown(const Ref<T>& part, bool isShown) { part->Object().SetActive(isShown); }

template<class Part, std::same_as<bool> Truth> // otherwise a number would count as a bool
	requires requires(Part& part) { SetShown(part, true); }
void Fill(Part& part, Truth isShown) { SetShown(part, isShown); }

template<class View> inline constexpr bool CanFill = false; // true for none: used where no other case fits

} // namespace rooftop

#define SHOWN_WITH(Base, ...) \
	template<class View> \
	void BindTo(View& view, rooftop::Bindings& bindings) \
	{ \
		const rooftop::ShownMember members[] = {EACH(ROOFTOP_SHOWN, __VA_ARGS__)}; \
		rooftop::BindAll(members, &view, bindings); \
		Base::BindTo(view, bindings); \
	} \
	EACH(ROOFTOP_TELL, __VA_ARGS__)

// A member is its name, or (name, target).
#define ROOFTOP_SHOWN(member) ROOFTOP_JOIN(ROOFTOP_SHOWN_, ROOFTOP_IS_PAIR(member))(member)
#define ROOFTOP_SHOWN_0(name) ROOFTOP_SHOWN_AS(name, name)
#define ROOFTOP_SHOWN_1(pair) ROOFTOP_SHOWN_AS pair
#define ROOFTOP_SHOWN_AS(member, target) \
	{&member, rooftop::Told<decltype(member), View>::Bind, Tell##member<View>},

#define ROOFTOP_TELL(member) ROOFTOP_JOIN(ROOFTOP_TELL_, ROOFTOP_IS_PAIR(member))(member)
#define ROOFTOP_TELL_0(name) ROOFTOP_TELL_AS(name, name)
#define ROOFTOP_TELL_1(pair) ROOFTOP_TELL_AS pair
#define ROOFTOP_TELL_AS(member, target) \
	template<class View> \
	static void Tell##member(void* shownIn, rooftop::Arguments arguments) \
	{ \
		using Told = rooftop::Told<decltype(member), View>; \
		View& view = *static_cast<View*>(shownIn); \
		const Told told{arguments}; \
		if constexpr (Told::IsCommand) \
			told.Call([&view](const auto&... args) -> void { view.target(args...); }); \
		else if constexpr (Told::IsItem && !requires { &View::Add##target; }) \
			view.target.Follow(told.Items(), told.Change(), told.What[1]); \
		else if constexpr (Told::IsItem) \
		{ \
			if (told.Change() == rooftop::ItemChange::Added) \
				view.Add##target(told.Item()); \
			else if (told.Change() == rooftop::ItemChange::Removed) \
				view.Remove##target(told.Item()); \
		} \
		else if constexpr (requires { &View::Set##target; }) \
			view.Set##target(told.Value()); \
		else if constexpr (requires { Fill(view.target, told.Value()); }) \
			Fill(view.target, told.Value()); \
		else \
			static_assert(rooftop::CanFill<View>, "The view needs a function `Set" #target "` or a part `" #target \
				"` for this kind of value, and its source must include the header of that part."); \
	}
