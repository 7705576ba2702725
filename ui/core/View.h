#pragma once

#include "base/container/TypeKey.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/NotificationViewBase.h"
#include "ui/core/NotificationViewModelBase.h"
#include "ui/core/PopupViewModelBase.h"
#include "ui/core/ScreenViewModelBase.h"
#include "ui/core/WindowBase.h"

#include <type_traits>

namespace rooftop {

template<class Model>
using ViewBaseOf = std::conditional_t<std::is_base_of_v<WindowViewModelBase, Model>, WindowBase,
	std::conditional_t<std::is_base_of_v<NotificationViewModelBase, Model>, NotificationViewBase, ViewBase>>;

// Shows one view model on the canvas. It is a component of a template, whose parts it refers to, and has what
// the view model's list asks for:
//
//     class HeroButtonView : public View<HeroButtonView, HeroButtonViewModel>
//     {
//     public:
//         Ref<Image> Icon;                  // is filled with the sprite `Icon`
//         Ref<Slider> HealthBar;
//         void SetBar(float health);
//         void Move(int places);
//         DESCRIBED(HeroButtonView)
//     };
//     DESCRIBE_DERIVED(HeroButtonView, ViewBase, Icon, HealthBar)
//
// Views that have much in common derive from a base between them and `ViewBase`, which they name last.
template<class Self, class ModelOfView, class Base = ViewBaseOf<ModelOfView>>
class View : public Base
{
public:
	using Model = ModelOfView;

	// Null until the first `Bind`.
	Model* ViewModel() const { return static_cast<Model*>(this->_viewModel.get()); }

	// A view that is bound must be unbound first.
	void Bind(std::shared_ptr<Model> viewModel) { this->BindUntyped(std::move(viewModel)); }

	const TypeKey& ModelType() const override { return KeyOf<Model>; }

private:
	void BindShown(Bindings& bindings) override { ViewModel()->BindTo(static_cast<Self&>(*this), bindings); }
};

} // namespace rooftop
