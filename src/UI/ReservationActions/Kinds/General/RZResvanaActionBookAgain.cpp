/*
 * Opens the property page through a helper of the base class, which is given the action's name;
 * handle() makes no tracking call itself.
 */
#include "UI/ReservationActions/Kinds/General/RZResvanaActionBookAgain.h"

#include "Core/Localization/TranslatedStrings.h"

RZResvanaActionBookAgain::RZResvanaActionBookAgain(std::shared_ptr<RZCompletedResvana> resvana,
                                                   Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_book_again");
}

void RZResvanaActionBookAgain::handle()
{
    openPropertyPage("Book again");
}
