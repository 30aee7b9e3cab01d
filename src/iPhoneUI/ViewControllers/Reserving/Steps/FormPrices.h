#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Reserving/Prices/PriceInformationLoader.h"
#include "Core/Reserving/StaySelection.h"
#include "Core/Support/LoadingToken.h"

// Keeps the server's prices in step with the selected rooms while the form is open, and shows failures.
class FormPrices : public Object
{
public:
    enum class Dialog { None, PleaseWait };
    using Completion = std::function<void(bool isLoaded)>;

    // The stay's present prices, if it has any, count as loaded.
    explicit FormPrices(std::shared_ptr<Resvana> stay);

    static bool reloadsOnSignInAndOut();

    // Replaces a running load, whose completion then doesn't run. After a failure or a cancel, rooms that were added
    // since the last prices are taken out again.
    void load(Dialog dialog, Completion completion);
    // For prices that were another account's.
    void discard();
    bool isLoading() const { return loader_.isLoading(); }
    // Whether the last load failed because the rooms are no longer offered.
    bool wereRefused() const { return wereRefused_; }
    // For the selected rooms, with texts in the user's language.
    bool areCurrent() const
    {
        return stay_->priceBreakdown() && StaySelection(*stay_) == pricedSelection_
            && ResvanaI18N::currentLanguageCode() == language_;
    }

private:
    void didLoad(const Error &error, const Completion &completion);
    void rememberPrices();
    void removeUnpricedRooms();

    const std::shared_ptr<Resvana> stay_;
    PriceInformationLoader loader_;
    LoadingToken dialog_;
    bool wereRefused_ = false;
    StaySelection pricedSelection_;
    LanguageCode language_;
    std::optional<RZBookPriceBreakdown> breakdown_;
    std::optional<RZDirectPaymentDetails> payment_;
};
