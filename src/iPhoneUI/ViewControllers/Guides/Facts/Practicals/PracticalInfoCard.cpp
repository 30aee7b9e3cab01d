/*
 * Makes a new rounded view with a faint shadow on each call; the caller adds the content and
 * places it.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoCard.h"

#include "Platform/Views/UIScreen.h"

std::shared_ptr<UIView> makePracticalInfoCard()
{
    const auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    card->layer()->setCornerRadius(3);
    card->layer()->setShadowOpacity(0.3);
    // Two physical pixels downwards: 1 point at scale 2, two thirds of a point at scale 3.
    card->layer()->setShadowOffset({0, 2 / UIScreen::main().scale()});
    card->layer()->setShadowRadius(1);
    return card;
}
