/*
 * Fills one section with two links and a closing sentence, all set once in the constructor. A
 * tapped link opens its page in a popover anchored to the tapped cell, or shows a message when the
 * device is offline.
 */
#include "iPadUI/Reserving/Sections/RZTermsAndConditionsDataSource.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Web/WebViewController.h"
#include "iPadUI/Reserving/Editable/FormRows.h"

RZTermsAndConditionsDataSource::RZTermsAndConditionsDataSource(std::shared_ptr<Resvana> stay)
    : RZEditableDetailsDataSource(std::move(stay))
{
    const QString language = ResvanaI18N::currentLanguageCode().baseLanguage();
    setSections({{
        rowOpeningPage(translatedStringForTag("privacy_statement"), ServerURLFunctions::privacyPolicyPageURL()),
        rowOpeningPage(translatedStringForTag("resvana_terms"),
                       ServerURLFunctions::termsPageURL(affiliateIdentifier(), language)),
        textRow(translatedStringForTag("resvana_terms_agree")),
    }});
}

std::shared_ptr<RZDataSourceField> RZTermsAndConditionsDataSource::rowOpeningPage(const QString &title,
                                                                                  const QUrl &page)
{
    // Copies the address, since the parameter refers to a temporary that is gone when the
    // constructor ends. The data source itself is held by a plain pointer, so it must outlive the
    // row.
    return linkRow(title, [this, page](const auto &cell) { openWebViewAtURL(page, cell); });
}

void RZTermsAndConditionsDataSource::openWebViewAtURL(const QUrl &page, const std::shared_ptr<UIView> &anchor)
{
    // Checked at the tap, not when the rows are built, so the link works once the connection is
    // back.
    if (!ApplicationServices::shared().online())
        return showNoInternetMessage();
    IPadPopoverViewController &popover = makePopover(std::make_shared<WebViewController>(page));
    popover.setDoneButtonPosition(IPadPopoverViewController::DoneButtonPosition::Trailing);
    popover.setPopoverContentSize({320, 460});
    popover.presentPopoverAtView(anchor);
}
