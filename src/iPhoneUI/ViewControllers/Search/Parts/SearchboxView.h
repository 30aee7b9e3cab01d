/*
 * Declares the search box and the delegate that reacts to it. The box holds the views and reports
 * taps, while texts and search values remain the business of its users.
 */
#pragma once

#include "Platform/Views/UIView.h"

class BigDateView;
class CustomButton;
class SearchboxView;
class UIControl;
class UILabel;

// Each method is called for one tap and gets the box it came from, so one delegate can serve
// several boxes. All of them have to be implemented.
class SearchboxViewDelegate
{
public:
    virtual ~SearchboxViewDelegate() = default;
    virtual void searchBoxDidSelectBtnDestination(SearchboxView &box) = 0;
    virtual void searchBoxDidSelectBtnCheckin(SearchboxView &box) = 0;
    virtual void searchBoxDidSelectBtnCheckout(SearchboxView &box) = 0;
    virtual void searchBoxDidSelectBtnMinusGuests(SearchboxView &box) = 0;
    virtual void searchBoxDidSelectBtnPlusGuests(SearchboxView &box) = 0;
    virtual void searchBoxActionSearch(SearchboxView &box) = 0;
};

// A search box with destination, dates, guests and a search button. The delegate receives the taps; the caller sets the
// texts. Shown only in the catalogue.
class SearchboxView : public UIView
{
public:
    SearchboxView();

    // The box doesn't own its delegate, so the caller has to keep it alive.
    void setDelegate(Weak<SearchboxViewDelegate> delegate) { delegate_ = std::move(delegate); }

    // The views behind these accessors are created in the constructor and never replaced, so a
    // caller may fill them right away.
    const std::shared_ptr<UILabel> &lblDestination() const { return lblDestination_; }
    const std::shared_ptr<BigDateView> &checkin() const { return checkin_; }
    const std::shared_ptr<BigDateView> &checkout() const { return checkout_; }
    const std::shared_ptr<UILabel> &lblNumberOfGuests() const { return lblNumberOfGuests_; }
    const std::shared_ptr<UILabel> &lblGuestsPerRoom() const { return lblGuestsPerRoom_; }
    const std::shared_ptr<CustomButton> &btnSearch() const { return btnSearch_; }

private:
    using Tapped = void (SearchboxViewDelegate::*)(SearchboxView &box);

    std::shared_ptr<UIView> guestsView();
    // Ties a control to one delegate method, given as a member pointer.
    void onTap(UIControl &control, Tapped tapped);

    Weak<SearchboxViewDelegate> delegate_;
    const std::shared_ptr<UILabel> lblDestination_;
    const std::shared_ptr<BigDateView> checkin_, checkout_;
    const std::shared_ptr<UILabel> lblNumberOfGuests_, lblGuestsPerRoom_;
    const std::shared_ptr<CustomButton> btnSearch_;
};
