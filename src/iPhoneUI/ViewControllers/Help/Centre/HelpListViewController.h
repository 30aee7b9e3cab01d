/*
 * Ties a screen's title and spacing to a list whose content comes from makeSections(), which runs
 * at loading, on a change of language and whenever a subclass calls reload().
 */
#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Help/Centre/RZCollectionViewDataSource.h"

// A screen of the help centre. Subclasses describe its sections.
class HelpListViewController : public UIViewController
{
public:
    void viewDidLoad() override;
    void languageDidChange() override { reload(); }

protected:
    using Section = RZCollectionViewDataSource::Section;

    HelpListViewController(TranslationTag title, double lineSpacing, double spaceBelowSections = 0);

    // Returns the whole list, not a change to it. A section that stays has to keep its name, by
    // which the data source recognises it.
    virtual std::vector<Section> makeSections() = 0;
    void reload();

private:
    const double lineSpacing_, spaceBelowSections_;
    std::shared_ptr<RZCollectionViewDataSource> collectionViewDataSource_;
};
