/*
 * Serves a page that has no content yet, either while it loads or after loading failed.
 * showPageLoading() returns the token of a sheet whose cancel handler leaves the page, and
 * problemFooter() combines the error's message with a button that runs the caller's retry.
 */
#include "iPhoneUI/ViewControllers/Discovery/Views/PageLoading.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"
#include "UI/Presentation/NavigationSteps.h"

LoadingToken showPageLoading(UIViewController &page)
{
    // The handler refers to the page and may run much later, which is why it is wrapped with the
    // page as its guard.
    return ApplicationServices::shared().showLoading(translatedStringForTag("please_wait"),
                                                     guarded(&page, [&page] { popOrDismiss(page); }));
}

std::shared_ptr<UIView> problemFooter(const Error &error, std::function<void()> retry)
{
    const auto button = std::make_shared<RUIButton>(RUIButtonStylePrimaryOutlined);
    showTranslation(*button, "try_again");
    button->onTap(std::move(retry));
    const auto text =
        centeredLabel(translatedStringForTag(textFor(error).message), resvanaSubtitle(), resvanaGrayColor());
    // Insets of 40 leave 240 of the initial 320 points for the message.
    auto footer = std::make_shared<RZResizableTableHeaderView>(QRectF(0, 0, 320, 160));
    addFillingSubview(*footer->contentView(), columnOf({text, button}, 16), {40, 40, 40, 40});
    return footer;
}
