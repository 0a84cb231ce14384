import type { ComponentType } from "react";

interface SampleModule {
  title: string;
  Samples: ComponentType;
}

/** Every file in the folder `sections` is one section: it exports a `title` and `Samples`. */
export const sampleSections = Object.entries(
  import.meta.glob<SampleModule>("./sections/*.tsx", { eager: true }),
).map(([path, section]) => ({ ...section, id: path.replace(/^.*\/|\.tsx$/g, "") }));
