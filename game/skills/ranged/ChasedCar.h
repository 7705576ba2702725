#pragma once

namespace rooftop {

class ICar;
class IMissionCarsRepository;
class IWebPositionProvider;

// The car that is chased, if the player's web would stick to it now. Some skills may be used at it instead of at somebody, also
// where there is nobody:
//
//     bool RocketShootSkill::IsAvailable(std::string_view family, ButtonState button)
//     {
//         if (IsRunning())
//             return false; // and what it flies at stays as it is
//         _car.reset();
//         if (ICar* car = CanBegin(family, button) ? FindChasedCarInAim(_web, _cars) : nullptr)
//             _car = car;
//         return AbstractActiveSkill::IsAvailable(family, button) || _car;
//     }
//
// `_car` is a `std::optional<Ref<ICar>>`: the car may be gone before the next shot, which then is for nobody.
ICar* FindChasedCarInAim(const IWebPositionProvider& web, const IMissionCarsRepository& cars);

} // namespace rooftop
