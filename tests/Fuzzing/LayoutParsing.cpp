/*
 * Takes one value through the code for server-driven views, where only a crash counts: it is
 * parsed as an update response and a predicate, and if it has "views", each view is localized,
 * bound, collapsed and measured.
 */
#include "Fuzzing/LayoutParsing.h"

#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "ServerDrivenViews/Bindings/SSVPredicate.h"
#include "ServerDrivenViews/Layouts/SSVDownloadedLayout.h"
#include "ServerDrivenViews/Layouts/SSVLocalization.h"
#include "ServerDrivenViews/Store/SSVComponentStoreUpdateCall.h"
#include "ServerDrivenViews/Views/SSVCollapse.h"

#include <QJsonDocument>

void parseAsServerDrivenView(const QVariant &value)
{
    const QVariantMap map = value.toMap();
    const QByteArray json = QJsonDocument::fromVariant(value).toJson(QJsonDocument::Compact);
    std::ignore = SSVComponentStoreUpdateCallResponse().parse(json);

    // The predicate and the bindings of the views share this dictionary, in which "model" is the
    // only name set here.
    const auto objects = std::make_shared<SSVBindingsDictionary>();
    objects->set("model", map["model"]);
    if (const auto predicate = SSVPredicate::parse(map["predicate"].toString()))
        predicate->evaluate(*objects);

    if (!map.contains("views"))
        return;
    Object owner;
    for (const auto &view : SSVDownloadedLayout(json).instantiate({owner})) {
        localizeText(*view, "Fuzzed");
        rebindPropertiesTo(*view, objects);
        updateConstraintsOfCollapsedViews(*view);
        view->systemLayoutSizeFitting({320, 0}, UILayoutPriorityRequired);
    }
}
