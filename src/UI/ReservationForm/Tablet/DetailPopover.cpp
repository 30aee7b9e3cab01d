/*
 * Opens a popover that holds either the list of countries or a picker, and writes the choice into
 * the field. A country is written at once when it is tapped or confirmed by key. A picker's value
 * is read in finish(), which each way of closing goes through. finish() then reports the exit to
 * the owner.
 */
#include "UI/ReservationForm/Tablet/DetailPopover.h"

#include "Core/DataModel/Locations/Databases/CountriesDB.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Views/UIViewController.h"
#include "UI/ReservationForm/Pickers/ResvanaDetailPicker.h"
#include "UI/ReservationForm/Tablet/SmokingPicker.h"

#include <QKeyEvent>

static bool lacksCardTypes(const ResvanaDetailBase &detail)
{
    // Without a hotel it isn't known which cards are accepted, so nothing counts as lacking.
    return detail.type() == ResvanaDetailType::CardType && detail.stay()->hotel()
        && supportedCreditCardTypes(*detail.stay()).empty();
}

bool DetailPopover::editsType(ResvanaDetailType type)
{
    // The smoking preference is named separately because its picker is made here and not by
    // makePickerForType().
    return isPickerType(type) || type == ResvanaDetailType::SmokingPreference;
}

DetailPopover::DetailPopover(std::shared_ptr<ResvanaDetailBase> detail, std::function<void(Exit)> didClose)
    : detail_(std::move(detail)), didClose_(std::move(didClose))
{
    const bool isList = detail_->type() == ResvanaDetailType::Country;
    controller_ = std::make_shared<IPadPopoverViewController>(isList ? makeCountryList() : makePickerScreen());
    controller_->setPopoverContentSize({320, isList ? 500.0 : 270.0});
    controller_->setDelegate(this);
}

std::shared_ptr<UIViewController> DetailPopover::makeCountryList()
{
    auto list = std::make_shared<CountriesTableViewController>();
    list->setCountries(CountriesDB::instance().all());
    list->setDefaultCountry(detail_->text());
    list->setDelegate(this);
    // The list stores this function, so its reference to the list lives as long as it is needed.
    // The popover is held weakly, as it owns the list through its controller.
    list->otherKeyPressed = [self = Weak<DetailPopover>(this), &list = *list](const QKeyEvent &event) {
        return self && self->leaveCountryList(list, event);
    };
    return list;
}

bool DetailPopover::leaveCountryList(CountriesTableViewController &list, const QKeyEvent &event)
{
    const auto exit = PickerHolderView::exitForKey(event.key());
    if (!exit)
        return false;
    // Return, Enter, Tab and Backtab take the marked country. Escape, or a list without a mark,
    // leaves the field unchanged.
    if (exit != Exit::Dismiss && list.markedCountry())
        detail_->setCountryCode(list.markedCountry());
    close(*exit);
    return true;
}

std::shared_ptr<UIViewController> DetailPopover::makePickerScreen()
{
    const bool isSmoking = detail_->type() == ResvanaDetailType::SmokingPreference;
    picker_ = isSmoking ? std::make_shared<SmokingPicker>() : makePickerForType(detail_->type());
    // The type must have a picker, as makePickerForType() returns null for others. The cast to a
    // reference also needs the picker to implement ResvanaDetailPicker.
    dynamic_cast<ResvanaDetailPicker &>(*picker_).updatePickerFromResvanaDetail(*detail_);
    auto screen = std::make_shared<UIViewController>();
    screen->setTitle(detail_->title());
    screen->setEdgesForExtendedLayout({});
    screen->setView(std::make_shared<PickerHolderView>(picker_, guarded(this, [this](Exit exit) { close(exit); })));
    return screen;
}

void DetailPopover::presentAtView(const std::shared_ptr<UIView> &view)
{
    const auto &hotel = detail_->stay()->hotel();
    // lacksCardTypes() has to come first, since it makes sure that there is a hotel to ask.
    if (lacksCardTypes(*detail_) && hotel->excludeHardcodedCreditCardsExperimentRunning)
        EventLog::skrell("no_bookable_credit_cards",
                         QVariantMap{{"hotel_name", hotel->name}, {"component", "double_detail_cell"}});
    controller_->presentPopoverAtView(view);
    controller_->contentViewController()->view()->layoutIfNeeded();
    if (picker_)
        picker_->becomeFirstResponder();
    else
        controller_->rootViewController()->becomeFirstResponder();
}

void DetailPopover::close(Exit exit)
{
    // Keys and choices come this way. When the popover reports its own dismissal, finish() is
    // called alone.
    controller_->dismissPopoverAnimated(true);
    finish(exit);
}

void DetailPopover::finish(Exit exit)
{
    // The owner may drop the popover in didClose_. This needs the popover to be owned by a shared
    // pointer.
    const auto keptAlive = shared_from_this();
    if (picker_) {
        // Editing ends before the value is read. The exit isn't considered, so even Escape keeps a
        // wheel's value, unlike in the list of countries.
        picker_->endEditing(true);
        dynamic_cast<ResvanaDetailPicker &>(*picker_).updateResvanaDetailFromPicker(*detail_);
    }
    if (lacksCardTypes(*detail_))
        EventLog::skrell("error_no_bookable_creditcards", SkrellType::Error,
                         {{"hotel_id", detail_->stay()->hotel()->hotel_id}});
    didClose_(exit);
}

void DetailPopover::countriesTableVCSelectedCountry(CountriesTableViewController &, const CountryCode &country)
{
    // The country is set first, so the owner's callback finds it in the field. The callback gets
    // Exit::Dismiss although a country was chosen.
    detail_->setCountryCode(country);
    dismiss();
}
