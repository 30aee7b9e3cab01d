#include "UI/ReservationActions/Kinds/General/RZResvanaActionViewProperty.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZResvanaActionViewProperty::RZResvanaActionViewProperty(std::shared_ptr<RZCompletedResvana> resvana,
                                                         Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("view_hotel");
    iconString = QChar(0xB12D);
    iconColor = resvanaYellowColor02();
}

void RZResvanaActionViewProperty::handle()
{
    openPropertyPage("View hotel");
}
