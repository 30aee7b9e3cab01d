/*
 * Gives both card sections their common parts: word of new prices, the question whether a CVC is
 * needed and the popover that explains it. An observer of this reservation's price breakdown calls
 * pricesDidArrive(), in which the subclass brings its fields into line.
 */
#include "iPadUI/Reserving/Payment/CardSection.h"

#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Payment/Controls/CVCInfoViewController.h"

CardSection::CardSection(std::shared_ptr<Resvana> stay) : RZEditableDetailsDataSource(std::move(stay))
{
    priceChanges_ = NotificationCenter::observe(RZResvanaPriceBreakdownDidChangeNotification, resvana().get(),
                                                [this](const Notification &) {
                                                    // A change that leaves no breakdown is passed over,
                                                    // as there are no prices to adapt to.
                                                    if (resvana()->priceBreakdown())
                                                        pricesDidArrive();
                                                });
}

bool CardSection::isCVCRequired() const
{
    return isCVCRequiredForCreditCard(*resvana(), card());
}

void CardSection::actionCvcInfo(UIView &anchor)
{
    // The type is null until one is chosen, and the explanation then gets a null pointer.
    const auto explanation = std::make_shared<CVCInfoViewController>(card().type.get());
    IPadPopoverViewController &popover = makePopover(explanation);
    popover.setPopoverContentSize(explanation->preferredContentSize());
    popover.presentPopoverAtView(Weak<UIView>(&anchor).lock(), UIPopoverArrowDirectionDown | UIPopoverArrowDirectionUp);
}
