/*
 * Asks how to contact the property and leaves the work to another action. handle() has the factory
 * make the choices for the same reservation and presenter, adds them to an action sheet and
 * presents it. Choosing one records the entry point, then runs that action's own handler.
 */
#include "UI/ReservationActions/Kinds/Contact/RZResvanaActionContactProperty.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ReservationActions/RZResvanaActionsFactory.h"

RZResvanaActionContactProperty::RZResvanaActionContactProperty(std::shared_ptr<RZCompletedResvana> resvana,
                                                               Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_contact_property");
    iconString = IconGlyph::comment;
    iconColor = resvanaGreenColor02();
}

void RZResvanaActionContactProperty::handle()
{
    UIViewController *const presenter = presentingViewController();
    // Checked before tracking, so a tap that can't show the sheet records nothing.
    if (!resvana()->hotel || !presenter)
        return;
    leaveBreadcrumb();
    trackEventWithName("Contact Property");

    const RZResvanaActionsFactory factory(resvana(), presenter);
    const auto sheet = std::make_shared<UIAlertController>(QString(), QString(), UIAlertControllerStyle::ActionSheet);
    addChoice(*sheet, factory.chatWithPropertyAction(), "Contact Property - Message Property");
    addChoice(*sheet, factory.callPropertyAction(), "Contact Property - Call Property");
    sheet->addAction(std::make_shared<UIAlertAction>(translatedStringForTag("cancel"), UIAlertActionStyle::Cancel));
    // Where the sheet appears as a popover, as on an iPad, it needs an anchor. A 1 by 1 rectangle
    // in the middle of the view, with no arrow allowed, centres it.
    if (UIPopoverPresentationController *const popover = sheet->popoverPresentationController()) {
        popover->setSourceView(presenter->view());
        popover->setSourceRect({presenter->view()->bounds().center(), QSizeF(1, 1)});
        popover->setPermittedArrowDirections(0);
    }
    presentScreen(*presenter, [&] { return sheet; });
}

void RZResvanaActionContactProperty::addChoice(UIAlertController &sheet, const std::shared_ptr<RZResvanaAction> &choice,
                                               const QString &entryPoint)
{
    // A choice the factory didn't make is left out of the sheet.
    if (!choice)
        return;
    // The handler runs after handle() has returned, so it keeps both this action and the chosen
    // one alive.
    const auto choose = [self = retained(this), choice, entryPoint](UIAlertAction &) {
        self->trackEventWithName(entryPoint);
        choice->executeHandlerBlock();
    };
    sheet.addAction(std::make_shared<UIAlertAction>(choice->title, UIAlertActionStyle::Default, choose));
}
