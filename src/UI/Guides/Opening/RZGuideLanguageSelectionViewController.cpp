/*
 * Lists the languages of a guide below a question and stores the one that is tapped. Rows and taps
 * index the same list in the screen's own guide object, so a row's number stands for the same
 * language in both. The two ways out, a row and the dismiss button, meet in close(), which
 * dismisses the screen and then reports whether a language was chosen.
 */
#include "UI/Guides/Opening/RZGuideLanguageSelectionViewController.h"

#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZModalDismissButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

// In the language itself.
static QString nameOfLanguage(const LanguageCode &language)
{
    const auto &names = LanguageCode::languageNames();
    // Codes are compared exactly. A language that isn't in the table is shown by its bare code.
    const auto found = std::ranges::find(names, language.code(), &LanguageCode::Name::code);
    return found == names.end() ? language.code() : found->name;
}

static std::shared_ptr<UIView> languageQuestion(const QString &cityName)
{
    constexpr double margin = 16;
    // The language named in the question is the application's current one, not one of the guide's.
    const auto question =
        styledLabel(localizedIosLanguageDialbxMessage(cityName, nameOfLanguage(ResvanaI18N::currentLanguageCode())),
                    resvanaSubtitleLight(), resvanaGrayColor01(), 0);
    const auto header = withMargins(question, {margin, margin, margin, margin});
    header->setBackgroundColor(Qt::white);
    return header;
}

RZGuideLanguageSelectionViewController::RZGuideLanguageSelectionViewController(const CityGuide &guide,
                                                                               Completion selectionBlock)
    : guide_(guide), selectionBlock_(std::move(selectionBlock))
{
    showTranslation(*this, "ios_language_dialbx_header");
    navigationItem(*this).setLeftBarButtonItem(
        std::make_shared<RZModalDismissButton>(guarded(this, [this] { close(false); })));
}

void RZGuideLanguageSelectionViewController::viewDidLoad()
{
    constexpr double rowHeight = 48, margin = 16;
    tableView()->setRowHeight(rowHeight);
    tableView()->setSeparatorColor(resvanaGrayColor04());
    tableView()->setSeparatorInset({0, margin, 0, 0});
    tableView()->setTableFooterView(std::make_shared<UIView>()); // no lines below the last language
}

std::shared_ptr<UIView> RZGuideLanguageSelectionViewController::tableViewViewForHeaderInSection(UITableView &, int)
{
    return languageQuestion(guide_.city.cityName);
}

std::shared_ptr<UITableViewCell>
RZGuideLanguageSelectionViewController::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const LanguageCode language(guide_.guideLanguages()[path.row]);
    const auto cell = std::make_shared<UITableViewCell>();
    cell->textLabel()->setFont(resvanaSubtitleLight());
    cell->textLabel()->setTextColor(resvanaNavyBlueColor());
    cell->textLabel()->setText(nameOfLanguage(language));
    cell->imageView()->setImage(flagForLanguage(language.code()));
    return cell;
}

void RZGuideLanguageSelectionViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // The choice is stored before the screen closes, so the completion can already rely on it, for
    // example to check whether the guide is stored in the chosen language.
    CityGuidesPersistence::sharedPersistence()->chooseLanguage(LanguageCode(guide_.guideLanguages()[path.row]).code(),
                                                               guide_.city.cityUFI);
    close(true);
}

void RZGuideLanguageSelectionViewController::close(bool hasChosen)
{
    // Taking the block out of the member makes this a one-time call: a second tap during the
    // dismissal finds null and does nothing. The completion waits for the end of the dismissal, so
    // it can present something itself. The block must not be empty, because the screen closes only
    // if there is one.
    if (const Completion completion = std::exchange(selectionBlock_, nullptr))
        dismissViewController(true, [=] { completion(hasChosen); });
}
