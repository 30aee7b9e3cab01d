#pragma once

#include "Platform/Foundation/Object.h"

class Hotel;
class HotelSearchResultCell;
class RZHotelQuickViewPresenter;
class UIGestureRecognizer;
class UITableView;
class UIViewController;

// Connects the quick view and its tutorial to the rows of the results.
class ResultsQuickView : public Object
{
public:
    // Does nothing outside the experiment.
    ResultsQuickView(UIViewController &screen, UITableView &table,
                     std::function<void(const std::shared_ptr<Hotel> &)> showHotel);
    ~ResultsQuickView() override;

    void hideTutorial();

private:
    void pressChanged();
    void showTutorialIfPossible();
    std::shared_ptr<HotelSearchResultCell> cellForTutorial() const;

    UIViewController &screen_;
    UITableView &table_;
    std::shared_ptr<RZHotelQuickViewPresenter> quickPresenter_;
    std::shared_ptr<UIGestureRecognizer> press_;
    Subscription tutorialAttempts_;
};
