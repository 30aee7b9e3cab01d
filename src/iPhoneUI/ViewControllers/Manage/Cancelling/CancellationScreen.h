#pragma once

#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Shows what a cancellation costs now. The fee can rise while the application is open, so it is loaded each time the
// screen appears or the application returns, and the main button works only with the latest one.
class CancellationScreen : public ReservationChangeScreen
{
public:
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

protected:
    CancellationScreen(TranslationTag title, const QString &analyticsName,
                       std::shared_ptr<RZRemoteResvanaManager> manager);

    // False before and after the fees are on the screen.
    virtual bool showsFees() const = 0;
    virtual void didLoadFees() { reloadRows(); }
    // Also for a reservation that was cancelled elsewhere.
    virtual void showCancelled() = 0;
    // What remains to be paid after a cancellation. Empty if nothing does.
    static std::vector<Section> chargedFeeSections(double fee, const QString &currency);
    // Shows the latest fees below the message.
    void showCancellationFailed(const Error &error);

    const std::shared_ptr<RZRemoteResvanaManager> manager_;

private:
    void loadFees();

    Subscription returnToForeground_;
};
