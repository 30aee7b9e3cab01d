/*
 * Declares the free-text request screen, which holds its text view for its whole life and
 * remembers whether the request went through.
 */
#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Platform/TextInput/UITextView.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// A request or question to the property in the user's own words.
class RZSpecialRequestsViewController : public ReservationChangeScreen
{
public:
    explicit RZSpecialRequestsViewController(std::shared_ptr<RZRemoteResvanaManager> manager);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

private:
    std::vector<Section> makeSections() override;
    void textViewDidChange();
    void askToConfirm();
    void sendRequest();
    void showConfirmation();

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    const std::shared_ptr<UITextView> textView_;
    // Initialized from textView_, so it must stay declared after it: members are constructed in
    // the order of declaration.
    Subscription textChanges_;
    bool changeHasBeenConfirmed_ = false;
};
